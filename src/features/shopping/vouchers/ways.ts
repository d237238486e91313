/*
 * Opens an offer, recording the click first, or goes back to the shop's main screen at a chosen
 * tab.
 */
import { navigate } from '#/app/services/navigation';
import { ACTION_NAMES, ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import type { OfferOutline } from './requests';

/** The places of the main screen's tabs, as its `tabIndex` names them. */
export const TABS = { VoucherList: '0', MyVouchers: '1', FavoriteVouchers: '2' } as const;

export type TabIndex = (typeof TABS)[keyof typeof TABS];

export function openOffer({ uuid }: OfferOutline): void {
  recordAction(ACTION_NAMES.TALVEK, ACTION_SUB_NAMES.PRODUCT_CLICK, uuid);
  navigate('VoucherNew', { uuid });
}

/**
 * Without a tab no params are passed. The first tab's '0' is a non-empty string and so counts as
 * true.
 */
export const returnToShop = (tabIndex?: TabIndex): void => navigate('MainTalvek', tabIndex && { tabIndex });
