/*
 * Decides which tiles the profile menu holds and in what order. The items are built once as
 * constants and put into lists for ordinary and social logins; sectionsFor picks the lists by
 * login mode and then drops the items that the user's record doesn't support. Titles and labels
 * are text keys, left for the components to translate.
 */
import type { RouteName } from '#/app/services/navigation';
import type { ScreenProps } from '#/app/services/screenProps';
import type { UserRecord } from '#/app/services/session';
import type { TextKey } from '#/i18n';
import type { IconName } from '#/ui/artwork/SvgIcon';

export interface ProfileMenuItem {
  label: TextKey;
  iconName: IconName;
  navigateTo: RouteName;
}

const item = (label: TextKey, iconName: IconName, navigateTo: RouteName): ProfileMenuItem => ({
  label,
  iconName,
  navigateTo,
});

/**
 * The named items are shared between lists or hidden later by comparing references, so they must
 * be reused and not built again with the same values.
 */
const agreements = item('agreements', 'agreements', 'AgreementsGeneral');
const employment = item('employment_information', 'briefcase', 'ProfileEmploymentInformation');
const emailChange = item('email_change', 'emailContact', 'ProfileEmailChange');
const regulations = item('regulations', 'file', 'ProfileRegulations');
const settings = item('settings', 'cogs', 'ProfileSettings');

const accountData = [
  item('personal_data', 'idCard', 'ProfilePersonalData'),
  employment,
  agreements,
  item('tariff_plan', 'tariff', 'ProfileTariff'),
  item('limits', 'limits', 'ProfileUserLimits'),
  item('remove_account', 'security', 'ProfileRemoveAccount'),
];
const accountDataSocial = [agreements];
const securityData = [
  item('change_phone_number', 'phone', 'ProfilePhoneChange'),
  item('change_pin', 'lock', 'ProfilePinChange'),
  emailChange,
  item('your_security', 'security', 'UserSecurity'),
];
const generalData = [
  regulations,
  item('categories', 'categories', 'Profile_UserOperationCategory'),
  settings,
];
const generalDataSocial = [regulations, settings];

/** What the profile offers to this user. */
export function sectionsFor(
  loginMode: ScreenProps['loginMode'],
  user: Pick<UserRecord, 'email' | 'first_name' | 'last_name'> | null,
): { title: TextKey; items: ProfileMenuItem[] }[] {
  const isSocial = loginMode === 'social';
  // An entry is either an item to hide or false, which matches no item. With a first name, an
  // email and no last name the list is [employment, false]; with a null user both items are
  // hidden.
  const hidden = [!(user?.first_name && user.last_name) && employment, !user?.email && emailChange];
  const section = (title: TextKey, items: ProfileMenuItem[]) => ({
    title,
    items: items.filter((one) => !hidden.includes(one)),
  });
  // An undefined login mode gets the ordinary account and general lists but no security section.
  // No section ends up empty, because each list holds items that are never hidden.
  return [
    section('account', isSocial ? accountDataSocial : accountData),
    ...(loginMode === 'sms' ? [section('security', securityData)] : []),
    section('general', isSocial ? generalDataSocial : generalData),
  ];
}
