/*
 * Shows the referral page for the session's user in the current language; REFERRALS is its title
 * and also its label in the header's menu.
 */
import { useState } from 'react';
import { withQuery } from '#/app/services/dataSource';
import { session } from '#/app/services/session';
import { getCurrentLanguage } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';

export const REFERRALS = 'Referral Program';

/** The chat service's referral page. It is loaded once, whatever changes later. */
export function ChatAICoinScreen({ urlSSE }: { urlSSE: string }) {
  const [address] = useState(() => {
    const user = session.getData();
    // Without session data both user fields are undefined and only the language is filled in.
    const query = { user_id: user?.user_id, uuid_user: user?.uuid, lang: getCurrentLanguage() };
    return withQuery(`${urlSSE}/a/token_index`, query);
  });
  return <EmbeddedPage address={address} title={REFERRALS} allowsLocation />;
}
