import type { RouteName } from './navigation';

/** The campaigns' names, as the operator knows them. */
export const campaignTypes = {
  HOME: 'home',
  HOME_VERTICAL: 'homeVertical',
  PAYMENTS: 'payments',
  DOCUMENTS: 'documents',
  LOAD_UP: 'loadUp',
  BUDGET: 'budget',
  AFFILIATE: 'affiliate',
  ANIMAL_FEEDERS: 'animalFeeders',
  ETOLL: 'etoll',
  CARD_SERVICES: 'cardServices',
  CASHBACK: 'cashback',
  ROZOZEDO: 'rozozedo',
  FOUNDATIONS: 'foundations',
  GAMES_SOFTWARE: 'gamesSoftware',
  INPOST: 'inpost',
  INSURANCE: 'insurance',
  MONEYBOX: 'moneybox',
  PARKING: 'parking',
  TWIRLO: 'twirlo',
  CARD_SERVICES_PROMOTION: 'cardServicesPromotion',
  CASHBACK_PROMOTION: 'cashbackPromotion',
  ROZOZEDO_PROMOTION: 'rozozedoPromotion',
  FOUNDATIONS_PROMOTION: 'foundationsPromotion',
  GAMES_SOFTWARE_PROMOTION: 'gamesSoftwarePromotion',
  INPOST_PROMOTION: 'inpostPromotion',
  INSURANCE_PROMOTION: 'insurancePromotion',
  MONEYBOX_PROMOTION: 'moneyboxPromotion',
  PARKING_PROMOTION: 'parkingPromotion',
  TWIRLO_PROMOTION: 'twirloPromotion',
} as const;

export interface Campaign {
  /** One of `campaignTypes`, or a name that only one caller uses ("registration"). */
  type: string;
  /** Slides that come before the campaign's own and are put away separately. */
  promotion?: string;
  /** The text of the button that leads on into the feature. */
  label: string;
  /** The screen that shows the campaign. */
  navigateTo: RouteName;
  /** Opens the feature. `isPresent`: there is a campaign, though it isn't shown now. */
  defaultAction: (isPresent: boolean) => void;
}

/** Shows what the operator wants to tell about a feature, or opens the feature when there is nothing new. */
export function campaignCheck({ defaultAction }: Campaign & { showAgain?: boolean }): void {
  defaultAction(false);
}
