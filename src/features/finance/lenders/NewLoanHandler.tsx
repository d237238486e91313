/*
 * Shows a waiting page after an application was sent and leaves it when the lender has decided.
 * useApplication does the repeated asking, and the status it brings picks what is seen: the
 * refusal, the wait, or a failure with a retry. A failure is shown only while no application has
 * been loaded; after that, a failed reload leaves the wait in place.
 */
import { useFocus } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { LoanStatusDisplay } from '../loans/LoanStatusDisplay';
import { LenderPage, WithButton } from './LenderPage';
import type { ApplicationId, Provider } from './requests';
import { showApplications, useApplication } from './WithApplication';

/** Waits for the lender's first answer. Who doesn't want to wait finds it among the applications. */
export function NewLoanHandler({
  provider,
  id,
  onAccepted,
}: {
  provider: Provider;
  id: ApplicationId;
  onAccepted: () => void;
}) {
  const t = useText();
  const { application, isFailed, reload } = useApplication(id);
  const status = application?.status;
  // Any known status besides these two counts, "offers" and "verification" among them. Undefined
  // means that nothing has been loaded yet.
  const isAccepted = status !== undefined && status !== 'processing' && status !== 'rejected';
  // Depends on the flag and not on the status, so going from "offers" to "verification" doesn't
  // lead on a second time.
  useFocus(() => void (isAccepted && onAccepted()), [isAccepted]);

  return (
    <LenderPage provider={provider}>
      {status === 'rejected' ? (
        <LoanStatusDisplay type="rejected" onPress={showApplications} />
      ) : (
        <WithButton label={t('conclusions_list')} onPress={showApplications}>
          {application || !isFailed ? (
            <LoadingOverlay
              text={t('your_request_is_being_processed_please_wait')}
              style={{ position: 'relative' }}
            />
          ) : (
            <LoadFailure
              text={`${t('your_request_sent')}\n${t('check_connection_to_the_internet')}`}
              onRetry={reload}
            />
          )}
        </WithButton>
      )}
    </LenderPage>
  );
}
