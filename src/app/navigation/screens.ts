import { preloader } from '#/app/services/navigation/preload';
import { screens as finance } from '#/features/finance/screens';
import { screens as giving } from '#/features/giving/screens';
import { screens as home } from '#/features/home/screens';
import { screens as insurance } from '#/features/insurance/screens';
import { screens as mobility } from '#/features/mobility/screens';
import { screens as onboarding } from '#/features/onboarding/screens';
import { screens as profile } from '#/features/profile/screens';
import { screens as shopping } from '#/features/shopping/screens';
import { screens as tipsChatPartners } from '#/features/tips-chat-partners/screens';
import { screens as transfers } from '#/features/transfers/screens';
import { type Load, lazyScreen } from './lazyScreen';

const loaders = {
  ...onboarding,
  ...home,
  ...transfers,
  ...profile,
  ...mobility,
  ...shopping,
  ...finance,
  ...insurance,
  ...giving,
  ...tipsChatPartners,
};

type Loaders = typeof loaders;

// From here `navigate` learns what each screen takes.
declare module '#/app/services/navigation/params' {
  interface BuiltScreens extends Loaders {}
}

const Nothing = () => null;

/**
 * What features have built, by the names that the route tables use: screens, the tab bar, and the questions
 * before a way back. Only a screen shows that it is being loaded.
 */
export const screens: Record<string, ReturnType<typeof lazyScreen<any>> | undefined> = Object.fromEntries(
  Object.entries<Load<any>>(loaders).map(([name, load]) => [
    name,
    lazyScreen(load, name.endsWith('Screen') ? undefined : Nothing),
  ]),
);

preloader.load = (name) => screens[name]?.preload().catch(() => {});
// There before anything is drawn.
void preloader.load('IntroduceScreen');
