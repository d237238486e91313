import type { CampaignSlide } from '#/app/services/campaignCheck';

/** Slides about an offer, which come before those of the campaign and are put away by themselves. */
export interface Promotion {
  listData?: CampaignSlide[];
  showOnce?: boolean;
  dontShowAgain?: () => void;
}

interface Shown {
  /** None once it has been put away. */
  promotion?: Promotion;
  listData: CampaignSlide[];
  showOnce: boolean;
  /** Of the slide in view. */
  index: number;
}

export const isOnPromotion = ({ promotion, index }: Pick<Shown, 'promotion' | 'index'>): boolean =>
  Boolean(promotion?.listData && index < promotion.listData.length);

/** What comes once anyway needs no link to put it away. */
export function hasPutAwayLink({ promotion, listData, showOnce, index }: Shown): boolean {
  if (isOnPromotion({ promotion, index })) return !promotion!.showOnce;
  return !(promotion?.listData && showOnce && listData.length > 0);
}
