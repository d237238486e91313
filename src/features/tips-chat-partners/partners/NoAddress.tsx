import { loadConfig } from '#/features/home';
import { LoadFailure } from '#/ui/LoadFailure';

/** The configuration names no page of the web for this partner. A newer one may. */
export const NoAddress = () => <LoadFailure onRetry={() => void loadConfig()} />;
