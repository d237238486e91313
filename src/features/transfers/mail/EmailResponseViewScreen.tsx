/*
 * Loads one reply by its id and lists its date, its text and what is known of the mail that it
 * answers.
 */
import { useCallback } from 'react';
import { ScrollView } from 'react-native';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { billsTime } from '../bills/billsTime';
import { senderName } from './mailTexts';
import { loadReply } from './requests';

/** A reply that the user has sent. */
export default function EmailResponseViewScreen({ id }: { id: number }) {
  const t = useText();
  // Loaded gets the same function until the id changes; without useCallback it would be given a
  // new one at each drawing.
  const load = useCallback(() => loadReply(id), [id]);
  // The email is null once the answered mail has been deleted: subject, name and address are then
  // empty, while the reply's own date and text still show.
  return (
    <Loaded load={load}>
      {({ created_at, email, content }) => (
        <ScrollView tabIndex={0} contentContainerStyle={{ paddingBottom: HELP_ROOM }}>
          <InfoSumUp
            infoData={[
              { label: `${t('date')}:`, description: billsTime(created_at, 'HH:mm DD.MM.YYYY') },
              { label: `${t('subject')}:`, description: email?.subject ?? '' },
              { label: `${t('sender')}:`, description: senderName(email) },
              {
                label: `${t('address')}:`,
                description: email ? `${t('to')} ${email.sender_email ?? ''}` : '',
              },
              { label: `${t('content')}:`, description: content ?? '' },
            ]}
          />
        </ScrollView>
      )}
    </Loaded>
  );
}
