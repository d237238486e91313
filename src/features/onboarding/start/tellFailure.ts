import type { Response } from '#/app/services/dataSource';
import { refusalText, showFailure } from '#/app/services/notices';

/** Says why a step of the login didn't work when nothing better is known: no connection, or the operator's fault. */
export function tellFailure(answer: Response | undefined): void {
  showFailure(answer && refusalText(answer.status));
}
