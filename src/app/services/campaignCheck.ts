import { create } from 'zustand';
import { currentLocale } from '#/i18n';
import { APINames, DataSource, type Options, serviceHeaders } from './dataSource';
import { onSessionEnd } from './endSession';
import { navigate, preload, type RouteTo } from './navigation';
import { session } from './session';
import { settingsStorage } from './storage';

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
  LEGAL_ASSISTANCE: 'legalAssistance',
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
  navigateTo: RouteTo<'CampaignScreen'>;
  /** Opens the feature. `isPresent`: there is a campaign, though it isn't shown now. */
  defaultAction: (isPresent: boolean) => void;
}

/** A page of HTML that the operator has written. */
export interface CampaignSlide {
  id: number | string;
  template: string;
}

/** A slide of the home screen that leads somewhere. */
export interface Banner extends CampaignSlide {
  navigate_view?: string | null;
  parameter?: string | null;
  navigate_url?: string | null;
}

interface Slides {
  slides: CampaignSlide[];
  fullScreen: boolean;
  showOnce: boolean;
}

/** What the operator has to say now, by type. */
const useCampaigns = create<{ [type: string]: Slides | undefined }>(() => ({}));

/** A campaign as the operator sends it; `content` is the list of its slides as a JSON text. */
interface Sent {
  type: string;
  content?: string | null;
  full_screen?: boolean;
  show_once?: boolean;
}

function slidesOf(content: Sent['content']): CampaignSlide[] {
  try {
    const slides = JSON.parse(content || '[]');
    return Array.isArray(slides) ? slides.filter((slide) => typeof slide?.template === 'string') : [];
  } catch {
    return [];
  }
}

export function takeCampaigns(sent: Sent[]): void {
  const entries = sent.flatMap(({ type, content, full_screen, show_once }) => {
    const slides = slidesOf(content);
    return slides.length ? [[type, { slides, fullScreen: !!full_screen, showOnce: !!show_once }]] : [];
  });
  useCampaigns.setState(Object.fromEntries(entries));
  if (entries.length) preload('CampaignScreen');
}

/** Which slides each user of the device has put away: new slides of a type are shown again. */
type PutAway = { [uuid: string]: { [type: string]: string } | undefined };

const PUT_AWAY = 'campaignsPutAway';
let putAway: PutAway | undefined;

const readPutAway = async () => {
  const kept = await settingsStorage.read<PutAway>(PUT_AWAY);
  putAway ??= typeof kept === 'object' ? kept : {};
};

export const idsOf = (slides: CampaignSlide[]) => slides.map(({ id }) => id).join();

const isPutAway = (type: string, campaign: Slides) =>
  putAway?.[session.getUuid()]?.[type] === idsOf(campaign.slides);

function putAwayForGood(type: string, campaign: Slides): void {
  const uuid = session.getUuid();
  putAway = { ...putAway, [uuid]: { ...putAway?.[uuid], [type]: idsOf(campaign.slides) } };
  void settingsStorage.keep(PUT_AWAY, putAway);
}

async function load(path: string, options: Options): Promise<boolean> {
  const [answer] = await Promise.all([
    DataSource.use(APINames.LARAVEL_WALLET).read<{ data: Sent | Sent[] }>(path, options),
    readPutAway(),
  ]);
  if (answer?.status !== 200) return false;
  takeCampaigns([answer.data?.data ?? []].flat());
  return true;
}

/** The question of this login, in this language. */
let asked: { login: number; language: string; answered: Promise<void> } | undefined;

/**
 * Brings all campaigns, once a login and language. Nobody waits for them: a feature without them simply opens. Settles when
 * they are there or won't come.
 */
export function loadCampaigns(): Promise<void> {
  const language = currentLocale();
  if (asked?.login === session.number && asked.language === language) return asked.answered;
  const question = { login: session.number, language, answered: Promise.resolve() };
  question.answered = load('/campaigns/index', { body: { user_uuid: session.getUuid() } }).then(
    (isLoaded) => {
      if (!isLoaded && asked === question) asked = undefined;
    },
  );
  asked = question;
  return question.answered;
}

/** The one campaign for people who have no account yet. */
export const loadRegistrationCampaign = () =>
  load('/campaigns/show', { headers: serviceHeaders(), body: { type: 'registration', user_uuid: null } });

onSessionEnd(() => {
  asked = undefined;
  useCampaigns.setState({}, true);
});

export const useHasCampaign = (type: string | undefined): boolean =>
  useCampaigns((campaigns) => Boolean(type && campaigns[type]));

const NONE: Banner[] = [];

/** The banners of the home screen as they are now. */
export const useBanners = (): Banner[] =>
  useCampaigns((campaigns) => campaigns[campaignTypes.HOME_VERTICAL]?.slides ?? NONE);

/** Shows what the operator wants to tell about a feature, or opens the feature when there is nothing new. */
export function campaignCheck({
  type,
  promotion,
  label,
  navigateTo,
  defaultAction,
  showAgain = false,
}: Campaign & { showAgain?: boolean }): void {
  const all = useCampaigns.getState();
  const campaign = all[type];
  const offer = promotion ? all[promotion] : undefined;
  const isCampaignShown = campaign && (showAgain || !isPutAway(type, campaign));
  const isOfferShown = offer && (showAgain || !isPutAway(promotion!, offer));
  if (!isCampaignShown && !isOfferShown) return defaultAction(Boolean(campaign));

  if (isCampaignShown && campaign.showOnce) putAwayForGood(type, campaign);
  if (isOfferShown && offer.showOnce) putAwayForGood(promotion!, offer);
  navigate(navigateTo, {
    listData: isCampaignShown ? campaign.slides : [],
    promotionData: isOfferShown
      ? {
          listData: offer.slides,
          showOnce: offer.showOnce,
          dontShowAgain: () => putAwayForGood(promotion!, offer),
        }
      : undefined,
    action: () => defaultAction(Boolean(campaign)),
    dontShowAgain: () => campaign && putAwayForGood(type, campaign),
    buttonLabel: label,
    fullScreen: (isCampaignShown ? campaign : offer)?.fullScreen ?? false,
    showOnce: isCampaignShown ? campaign.showOnce : false,
  });
}
