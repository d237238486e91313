import { type ReactNode, useRef } from 'react';
import { clock } from '#/app/services/clock';
import { navigate, useFocus } from '#/app/services/navigation';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { useFocusLoad } from '#/ui/useFocusLoad';
import { LenderPage } from './LenderPage';
import { type Application, type ApplicationId, loadApplication, type Provider } from './requests';

/** Some lenders decide within seconds, others take days. */
const FIRST_PAUSE = 1_500;
const LONGEST_PAUSE = 60_000;

export const showApplications = () => navigate('HomeLoan', { index: 1 });

/** An application as it stands now: asked for at every visit, and less and less often while the lender decides. */
export function useApplication(id: ApplicationId) {
  const { data: application, isBusy, reload } = useFocusLoad(() => loadApplication(id));
  const isUndecided = !isBusy && application?.status === 'processing';
  const pause = useRef(0);
  useFocus(() => {
    pause.current = FIRST_PAUSE;
  });
  useFocus(() => {
    if (!isUndecided) return;
    const end = clock.after(pause.current, reload);
    pause.current = Math.min(1.25 * pause.current, LONGEST_PAUSE);
    return end;
  }, [isUndecided, application]);
  return { application, isBusy, reload };
}

/** The page of a screen that has nothing to show without its application. */
export function WithApplication({
  provider,
  id,
  children,
}: {
  provider: Provider;
  id: ApplicationId;
  children: (application: Application) => ReactNode;
}) {
  const { application, isBusy, reload } = useApplication(id);
  const absent = isBusy ? <LoadingOverlay /> : <LoadFailure onRetry={reload} />;
  return <LenderPage provider={provider}>{application ? children(application) : absent}</LenderPage>;
}
