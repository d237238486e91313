import { type ReactNode, useCallback, useRef } from 'react';
import { clock } from '#/app/services/clock';
import { navigate, useFocus } from '#/app/services/navigation';
import { useLoaded } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { LenderPage } from './LenderPage';
import { type Application, type ApplicationId, loadApplication, type Provider } from './requests';

/** Some lenders decide within seconds, others take days. */
const FIRST_PAUSE = 1_500;
const LONGEST_PAUSE = 60_000;

export const showApplications = () => navigate('HomeLoan', { index: 1 });

/** An application as it stands now: asked for at every visit, and less and less often while the lender decides. */
export function useApplication(id: ApplicationId) {
  const load = useCallback(() => loadApplication(id), [id]);
  const { data: application, isFailed, isReloading, reload } = useLoaded(load, { changedBy: 'others' });
  const isUndecided = !isReloading && application?.status === 'processing';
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
  return { application, isFailed, reload };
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
  const { application, isFailed, reload } = useApplication(id);
  const absent = isFailed ? <LoadFailure onRetry={reload} /> : <LoadingOverlay />;
  return <LenderPage provider={provider}>{application ? children(application) : absent}</LenderPage>;
}
