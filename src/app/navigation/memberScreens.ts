/*
 * Gathers the loaders of all features but onboarding into one table and starts the load of a
 * screen by its name. The screens module imports it only when a name isn't among the onboarding
 * ones, which is why onboarding comes in here as a type alone.
 */
import type { ScreenName } from '#/app/services/navigation/tables';
import { screens as finance } from '#/features/finance/screens';
import { screens as giving } from '#/features/giving/screens';
import { screens as home } from '#/features/home/screens';
import { screens as insurance } from '#/features/insurance/screens';
import { screens as mobility } from '#/features/mobility/screens';
import type { screens as onboarding } from '#/features/onboarding/screens';
import { screens as profile } from '#/features/profile/screens';
import { screens as shopping } from '#/features/shopping/screens';
import { screens as tipsChatPartners } from '#/features/tips-chat-partners/screens';
import { screens as transfers } from '#/features/transfers/screens';
import type { Load } from './lazyScreen';

/**
 * Where two features use the same name, the later one wins without a word.
 */
export const loaders = {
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

type MemberScreen = Exclude<ScreenName, keyof typeof onboarding>;

/** The type check fails here when a route names a screen that no feature has. */
const complete: Record<MemberScreen, Load<any>> = loaders;

/**
 * The cast lets any string through; a name without a loader throws here.
 */
export const load = (name: string) => complete[name as MemberScreen]();
