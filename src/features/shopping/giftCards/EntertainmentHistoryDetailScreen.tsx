/*
 * Loads one bought gift card by its id and shows what its status allows. `Loaded` runs the request
 * and passes the result to `Card`, which draws the rows with the code only for a card that was
 * sent. Straight after a purchase a success message lies over the page, independent of the
 * loading.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { CodeRows } from './CodeRows';
import { fetchCode, type GiftCardCode, type Id } from './requests';

/** A bought gift card with its code. */
export default function EntertainmentHistoryDetailScreen({
  couponId,
  justBought = false,
}: {
  /**
   * The id of the bought card, not of the offer it came from.
   */
  couponId?: Id;
  justBought?: boolean;
  screenTitle?: string;
}) {
  const t = useText();
  // `justBought` is only the starting value; closing the message sets the state to false, and
  // later renders do not bring it back.
  const [isSuccessShown, setIsSuccessShown] = useState(justBought);
  // Keeps the same function until `couponId` changes, so closing the message does not hand
  // `Loaded` a new one.
  const load = useCallback(() => fetchCode(couponId), [couponId]);
  return (
    <>
      <Loaded load={load}>{(code) => <Card code={code} />}</Loaded>
      <InfoModal
        isVisible={isSuccessShown}
        setIsVisible={setIsSuccessShown}
        label={t('top_ups__success')}
        onConfirm={() => {}}
      />
    </>
  );
}

/**
 * A status other than the three below leaves just the header and the divider.
 */
function Card({ code }: { code: GiftCardCode }) {
  const t = useText();
  const { neutral } = usePalette();
  const { status, card_service: card } = code;
  const notice = [styles.notice, { color: neutral.darkGray }];
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <ImageHeader
        imageUrl={card.thumb_url}
        label={card.name}
        descriptionData={card.value_formatted ? [card.value_formatted] : []}
      />
      <View style={styles.divider} />
      {status === 'sent' && <CodeRows code={code} />}
      {status === 'inProcessing' && <Text style={notice}>{t('waiting_for_payment')}</Text>}
      {status === 'rejected' && <Text style={notice}>{t('entertainment__rejected_info')}</Text>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: HELP_ROOM },
  divider: { height: 1, marginBottom: 8, backgroundColor: EDGE_COLOR },
  notice: { ...font(20, 'semiBold'), marginTop: 30, textAlign: 'center' },
});
