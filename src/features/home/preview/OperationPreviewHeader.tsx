/*
 * Builds the top of an operation's preview: a card with the amount, or a special one for a loan,
 * followed by rows of information and a coloured status. The texts and the status are worked out
 * by helpers from the operation, so the components mainly arrange them. The one piece of state is
 * a like given on this screen, which is combined with the like that the operation came with. A
 * press on the like goes through setLike, which reports back through the mark it was given.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MAKER } from '#/app/services/appConfig';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Honeycomb } from '#/ui/artwork/Logo';
import { LikeButton } from '#/ui/blocks/LikeButton';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { useCard } from '#/ui/cards/useCard';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';
import { likeOperation } from '../operations/likeOperation';
import type { UserOperationDetails } from '../operations/userOperation';
import { openConfirmationDocument } from './confirmationDocument';
import { amountTexts, informationRows, statusOf } from './headerTexts';
import { TransferPicture } from './TransferPicture';

/** Thanks through the row that opened the preview, so that the row shows it too. */
export type SetLike = (isLiked?: boolean, setMark?: (isLiked: boolean) => void) => void;

/** The top of an operation's preview: how much, with whom, what for, and what has become of it. */
export function OperationPreviewHeader({
  item,
  setLike = (...mark) => likeOperation(item, ...mark),
}: {
  item: UserOperationDetails;
  /**
   * Without it the like is sent directly for this item. A caller that passes its own must call
   * setMark itself, or the thumb here won't change.
   */
  setLike?: SetLike;
}) {
  const t = useText();
  const palette = usePalette();
  // status.label is a key for the translations and status.color a key of the palette's amount
  // colours, not a colour itself.
  const status = statusOf(item);
  return (
    <View style={styles.header}>
      {item.operationType === 'incomingLoan' ? (
        <LoanCard item={item} />
      ) : (
        <AmountCard item={item} setLike={setLike} />
      )}
      <InfoSumUp
        label={t('transaction_information')}
        infoData={informationRows(item)}
        sumUpData={[
          {
            label: `${t('status')}:`,
            description: t(status.label),
            statusColor: palette.amount[status.color],
          },
        ]}
        wrapperStyle={styles.information}
      />
    </View>
  );
}

/** Dark in both themes: the accent colour can't be read on white. */
function AmountCard({ item, setLike }: { item: UserOperationDetails; setLike: SetLike }) {
  const t = useText();
  const { immutable, other, primary } = usePalette();
  const { width } = useFrameSize();
  // The item is a prop and doesn't change with a press, so the new like is remembered here.
  // likeOperation sets it at once and sets it back to false when the like got lost.
  const [isLikedHere, setIsLikedHere] = useState(false);
  // Taking back the local mark can't clear a like that the operation already had.
  const isLiked = isLikedHere || Boolean(item.like);
  // Just the receiver of such a transfer can give a like. The sender sees the thumb once it has
  // been given, and then it is disabled; other types show none.
  const isReceived = item.operationType === 'incomingTransferWithApp';
  const { amount, fee } = amountTexts(item);
  // The underscore is there for measuring and never shown: the text below keeps its space. It
  // replaces the first space alone. The 80 taken off the width is more than the card's own padding
  // of 16 on either side.
  const size = fittingSize(amount.replace(' ', '_'), 35, width - 80);
  return (
    <View style={[styles.card, { backgroundColor: immutable.darkGray }]}>
      <TransferPicture />
      <Text style={[font(13), { color: immutable.white }]}>{item.operationCreatedAt}</Text>
      <Text style={[font(size, 'semiBold'), { color: primary.main }]}>{amount}</Text>
      {!!fee && <Text style={[font(13), { color: immutable.white }]}>{`${t('fee')}: ${fee}`}</Text>}
      {(isReceived || (item.operationType === 'outgoingTransferWithApp' && isLiked)) && (
        <View style={styles.like}>
          <LikeButton
            iconLike="thumb-up"
            iconUnlike="thumb-up-outline"
            iconSize={25}
            iconColor={isReceived ? primary.main : other.darkGray}
            isLiked={isLiked}
            isDisabled={!isReceived || isLiked}
            onPress={() => setLike(isLiked, setIsLikedHere)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Shows the date, the maker's name and a button for the confirmation document, found by the
 * operation's uuid. It has no amount and no like.
 */
function LoanCard({ item }: { item: UserOperationDetails }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  return (
    <View style={[useCard(), styles.card]}>
      <Text style={[font(13), { color: neutral.darkGray }]}>{item.operationCreatedAt}</Text>
      <View style={styles.maker}>
        <Honeycomb width={44} height={44} />
        <Text style={[font(32, 'semiBold'), { color: neutral.black }]}>{MAKER}</Text>
      </View>
      <Press
        aria-label={t('download_confirmation')}
        onPress={() => openConfirmationDocument(item.operationUuid)}
        style={styles.download}
      >
        <Glyph name="download" size={22} color={primary.main} />
      </Press>
    </View>
  );
}

/**
 * The download button is placed absolutely in the corner, so it doesn't push the centred content
 * aside; 22 for the glyph and twice 11 of padding make a target of 44. The card hides what
 * overflows, which keeps its contents within the rounded corners.
 */
const styles = StyleSheet.create({
  header: { width: '100%', paddingTop: 10 },
  card: {
    minHeight: 160,
    padding: 16,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  like: { marginTop: 10 },
  maker: { height: 90, flexDirection: 'row', alignItems: 'center', gap: 10 },
  download: { position: 'absolute', end: 4, bottom: 4, padding: 11 },
  information: { paddingHorizontal: 0, paddingTop: 20 },
});
