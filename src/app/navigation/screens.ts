import { preloader } from '#/app/services/navigation/preload';
import { screens as onboarding } from '#/features/onboarding/screens';
import { type Load, lazyScreen } from './lazyScreen';
import type { loaders as member } from './memberScreens';

type Loaders = typeof onboarding & typeof member;

// From here `navigate` learns what each screen takes.
declare module '#/app/services/navigation/params' {
  interface BuiltScreens extends Loaders {}
}

/** The addresses of two hundred screens would slow the start, so their table comes with the first of them. */
const loaderOf = (name: string): Load<any> =>
  (onboarding as Record<string, Load<any> | undefined>)[name] ??
  (async () => (await import('./memberScreens')).load(name));

const Nothing = () => null;
const made: Record<string, ReturnType<typeof lazyScreen<any>>> = {};

/**
 * What a feature has built, by the name that the route tables use: a screen, the tab bar, or a question before a
 * way back. Only a screen shows that it is being loaded.
 */
export const screenNamed = (name: string) =>
  (made[name] ??= lazyScreen(loaderOf(name), name.endsWith('Screen') ? undefined : Nothing));

preloader.load = (name) =>
  screenNamed(name)
    .preload()
    .catch(() => {});
// There before anything is drawn.
void preloader.load('IntroduceScreen');
