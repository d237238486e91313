import { tValue } from '#/i18n';

const PERMISSIONS = {
  TALVEK_UPDATE: 'talvek_update',
  TALVEK_SHOW: 'talvek_show',
  TALVEK_ADD: 'talvek_add',
  ORDER_SHOW: 'order_show',
  PAY_LINK_UPDATE: 'pay_link_update',
  PAY_LINK_SHOW: 'pay_link_show',
  PAY_LINK_ADD: 'pay_link_add',
  LOAN_SHOW: 'loan_show',
} as const;

export const PERMISSIONS_ARRAY: string[] = Object.values(PERMISSIONS);

/** What the panel's screens hand on to each other. */
export interface InShop {
  shopUuid: string;
  userPermissions: string[];
}

export interface InCompany extends InShop {
  companyUuid: string;
}

export const may = ({ userPermissions }: InShop, permission: keyof typeof PERMISSIONS) =>
  userPermissions.includes(PERMISSIONS[permission]);

/** A status that has no text is shown as it was sent. */
export const getStatusLabel = (
  prefix: `loan_by_link__statuses__${'' | 'orders__' | 'orders_payment__'}`,
  status = '',
) => tValue(prefix, status);
