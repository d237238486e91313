import type { Response } from '#/app/services/dataSource';
import { showFailure } from '#/app/services/notices';
import { t } from '#/i18n';

/** Says why a step of the login didn't work when nothing better is known: no connection, or the operator's fault. */
export function tellFailure(answer: Response | undefined): void {
  if (!answer) showFailure();
  else showFailure(t(answer.status >= 500 ? 'the_service_is_temporarily_unavailable' : 'error__general'));
}
