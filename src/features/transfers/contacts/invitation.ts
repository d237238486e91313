import { Platform } from 'react-native';
import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import { fetchAffiliateLink } from './requests';

const LINK = 'affiliateLink';

/** The link belongs to the user, not to the phone: whoever logs in next must not advertise for them. */
interface KeptLink {
  uuid: string;
  link: string;
}

const isOurs = (link: unknown) => String(link).includes('zelvora');

/** The link that rewards the user for everybody who comes by it; nothing when it can't be had. */
async function affiliateLink(): Promise<string | undefined> {
  const uuid = session.getUuid();
  const kept = await settingsStorage.read<KeptLink>(LINK);
  if (kept?.uuid === uuid && isOurs(kept.link)) return kept.link;
  const link = await fetchAffiliateLink();
  if (link) void settingsStorage.keep(LINK, { uuid, link } satisfies KeptLink);
  return link;
}

export async function invitationText(): Promise<string | undefined> {
  const link = await affiliateLink();
  return link && [t('transfer__invite_01'), link, t('transfer__invite_02')].join(' ');
}

/** Opens the phone's messages, with receivers and text filled in. */
export function smsAddress(numbers: string[], text: string, system: string = Platform.OS): string {
  const [to, body] = [numbers.join(','), encodeURIComponent(text)];
  return system === 'ios' ? `sms:/open?addresses=${to}&body=${body}` : `sms:${to}?body=${body}`;
}
