/*
 * Describes the services menu as plain data: a fixed list of titled, coloured sections, each
 * holding the services that stand in it. A service joins a route to a label and an icon, and may
 * name the modules it depends on and a campaign with a screen of its own. Nothing is filtered or
 * opened here: whoever reads `sections` has to compare `modules` with what is switched on and to
 * deal with the campaign before going to `route`. The campaign types are read from `campaignTypes`
 * once, when the module loads.
 */
import { campaignTypes } from '#/app/services/campaignCheck';
import type { RouteName, RouteTo } from '#/app/services/navigation';
import type { Module } from '#/app/services/screenProps';
import type { TextKey } from '#/i18n';
import type { IconName } from '#/ui/artwork/SvgIcon';
import type { ThemePalette } from '#/ui/theme';

/**
 * An entry holds only data and no callbacks, so a new service needs no code here, just names that
 * the types accept. Several modules mean "at least one of them": insurance lists three, and with
 * `tueuropa` and `tueuropa_life` off but `tueuropa_travel` on it still belongs in the menu. Two
 * services may share a module, as both loan entries share `loan`, and then they come and go
 * together. Leaving `modules` out, as the account top-up does, ties the service to no switch.
 */
export interface Service {
  /**
   * No route occurs twice in `sections`, so it can tell one service from another. A module can't
   * do that, since `loan` stands under two services.
   */
  route: RouteName;
  /** A text key, or a name that is the same in every language. */
  label: TextKey | { text: string };
  /**
   * A name that `SvgIcon` knows, not a picture or a component, which keeps the list free of
   * anything to draw. It is required, so a service without a picture of its own has to borrow one.
   */
  icon: IconName;
  /** The service is there while one of these is switched on, or always. */
  modules?: readonly Module[];
  /** What the operator may want to tell before it opens. */
  campaign?: { type: string; promotion?: string; navigateTo: RouteTo<'CampaignScreen'> };
}

/**
 * A section has no switch of its own; whether it has anything to show follows from its services.
 * Money and loans keep at least one entry whatever is switched off, because the account top-up and
 * legal assistance name no modules. The other four can run empty: with `twirlo` and `lbl` both
 * off, nothing is left under the business title.
 */
export interface Section {
  /**
   * Unlike a service's label, this can't be a fixed `{ text }`, so a new section needs a text key
   * first.
   */
  title: TextKey;
  /**
   * The name of a colour in the palette's `other` group, not the colour itself, so the value is
   * looked up in whichever palette is in use. The six sections name six different colours.
   */
  color: keyof ThemePalette['other'];
  /**
   * The type is read-only because the list is one shared constant: sorting or filtering has to
   * make a new array, or every reader would see the change.
   */
  services: readonly Service[];
}

/** Everything that the menu leads to. */
export const sections: readonly Section[] = [
  {
    title: 'more__menu_money',
    color: 'yellow',
    services: [
      {
        route: 'HomeAccountTopUp',
        label: 'account_top_up',
        icon: 'topUp',
        campaign: { type: campaignTypes.LOAD_UP, navigateTo: 'HomeAccountTopUpCampaign' },
      },
      {
        route: 'HomeDocuments',
        label: 'bills',
        icon: 'documents',
        modules: ['documents'],
        campaign: { type: campaignTypes.DOCUMENTS, navigateTo: 'DocumentsCampaign' },
      },
      {
        route: 'HomeBudget',
        label: 'budget',
        icon: 'budget',
        modules: ['budget'],
        campaign: { type: campaignTypes.BUDGET, navigateTo: 'BudgetCampaign' },
      },
      {
        route: 'HomeCard',
        label: 'my_cards',
        icon: 'creditCard',
        modules: ['rozozedo'],
        campaign: {
          type: campaignTypes.ROZOZEDO,
          promotion: campaignTypes.ROZOZEDO_PROMOTION,
          navigateTo: 'CreditCardCampaign',
        },
      },
      {
        route: 'HomeCurrencyCalculation',
        label: 'currency_calculation',
        icon: 'calculator',
        modules: ['currency_calculation'],
      },
      {
        route: 'HomeOrvane',
        label: 'more__menu_exchange',
        icon: 'currencyExchange',
        modules: ['orvane'],
      },
    ],
  },
  {
    title: 'more__menu_shopping',
    color: 'pink',
    services: [
      {
        route: 'HomeEntertainment',
        label: 'entertainment',
        icon: 'entertainment',
        modules: ['entertainment'],
        campaign: {
          type: campaignTypes.CARD_SERVICES,
          promotion: campaignTypes.CARD_SERVICES_PROMOTION,
          navigateTo: 'EntertainmentCampaign',
        },
      },
      { route: 'HomeTalvek', label: 'vouchers', icon: 'coupon', modules: ['talvek'] },
      {
        route: 'HomeGamesAndSoftware',
        label: 'more__menu_games',
        icon: 'gamesAndSoftware',
        modules: ['games'],
        campaign: {
          type: campaignTypes.GAMES_SOFTWARE,
          promotion: campaignTypes.GAMES_SOFTWARE_PROMOTION,
          navigateTo: 'GamesAndSoftwareCampaign',
        },
      },
    ],
  },
  {
    title: 'more__menu_travel',
    color: 'blue',
    services: [
      {
        route: 'HomePublicTransport',
        label: 'public_transport',
        icon: 'publicTransport',
        modules: ['mobilet'],
      },
      {
        route: 'HomeParking',
        label: { text: 'Parking' },
        icon: 'parking',
        modules: ['parking'],
        campaign: {
          type: campaignTypes.PARKING,
          promotion: campaignTypes.PARKING_PROMOTION,
          navigateTo: 'ParkingCampaign',
        },
      },
      {
        route: 'HomeEtoll',
        label: { text: 'e-TOLL' },
        icon: 'etoll',
        modules: ['etoll'],
        campaign: { type: campaignTypes.ETOLL, navigateTo: 'EtollCampaign' },
      },
      { route: 'HomeProfiAuto', label: { text: 'ProfiAuto' }, icon: 'sedan', modules: ['profiauto'] },
      {
        route: 'HomeInpost',
        label: 'inpost',
        icon: 'inpost',
        modules: ['inpost'],
        campaign: {
          type: campaignTypes.INPOST,
          promotion: campaignTypes.INPOST_PROMOTION,
          navigateTo: 'InpostCampaign',
        },
      },
    ],
  },
  {
    title: 'more__menu_loans',
    color: 'green',
    services: [
      {
        route: 'HomeInsurance',
        label: 'category__insurance',
        icon: 'insurance',
        modules: ['tueuropa', 'tueuropa_travel', 'tueuropa_life'],
        campaign: {
          type: campaignTypes.INSURANCE,
          promotion: campaignTypes.INSURANCE_PROMOTION,
          navigateTo: 'InsuranceCampaign',
        },
      },
      { route: 'HomeLegalAssistance', label: 'legal_assistance', icon: 'legalAssistance' },
      { route: 'HomeLimits', label: 'more__menu_limit', icon: 'limits', modules: ['lbl_limits'] },
      { route: 'HarvixLoan', label: 'more__menu_cash_loan', icon: 'money', modules: ['loan'] },
      { route: 'HomeLoan', label: 'more__menu_loan_offers', icon: 'loan', modules: ['loan'] },
    ],
  },
  {
    title: 'more__menu_giving',
    color: 'orange',
    services: [
      {
        route: 'HomeFundraising',
        label: 'fundraising',
        icon: 'fundraising',
        modules: ['moneybox'],
        campaign: {
          type: campaignTypes.MONEYBOX,
          promotion: campaignTypes.MONEYBOX_PROMOTION,
          navigateTo: 'FundraisingCampaign',
        },
      },
      {
        route: 'HomeDonation',
        label: 'foundations',
        icon: 'donation',
        modules: ['foundations'],
        campaign: {
          type: campaignTypes.FOUNDATIONS,
          promotion: campaignTypes.FOUNDATIONS_PROMOTION,
          navigateTo: 'FoundationCampaign',
        },
      },
      {
        route: 'HomeAnimalFeeders',
        label: 'animal_feeders',
        icon: 'animalFeeders',
        modules: ['animal_feeders'],
        campaign: { type: campaignTypes.ANIMAL_FEEDERS, navigateTo: 'AnimalFeedersCampaign' },
      },
      {
        route: 'HomeAffiliate',
        label: 'affiliate__recommend',
        icon: 'affiliate',
        modules: ['affiliate'],
        campaign: { type: campaignTypes.AFFILIATE, navigateTo: 'AffiliateCampaign' },
      },
    ],
  },
  {
    title: 'more__menu_business',
    color: 'purple',
    services: [
      {
        route: 'HomeDovrin',
        label: 'more__menu_tips',
        icon: 'coins',
        modules: ['twirlo'],
        campaign: {
          type: campaignTypes.TWIRLO,
          promotion: campaignTypes.TWIRLO_PROMOTION,
          navigateTo: 'TwirloCampaign',
        },
      },
      { route: 'HomeLoanByLink', label: 'loan_by_link__payment_links', icon: 'link', modules: ['lbl'] },
    ],
  },
];
