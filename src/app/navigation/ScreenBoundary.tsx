import type { ReactNode } from 'react';
import { renewPage } from '#/platform/outside/renewPage';
import { Boundary } from '#/ui/Boundary';
import { LoadFailure } from '#/ui/LoadFailure';

/** A screen that can't be loaded or drawn says so and offers to try again; the rest of the app goes on. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary instead={(retry) => <LoadFailure mayBeOffline onRetry={() => void renewPage().then(retry)} />}>
    {children}
  </Boundary>
);
