/*
 * Lays out the ticket shape shared by the offer, the favourites and the history. The provider's
 * name sits on the edge through `EdgeLabelled`, and the price is a tag placed over the top or
 * bottom edge. The caller supplies the texts as children, and may add a control beside the
 * pressable part.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Money } from '#/app/services/money';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press, type PressProps } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { EdgeLabelled } from '../EdgeLabelled';
import { hundredthsText } from '../price';

/** In both themes: white can't be read on the yellow at this size. */
const ON_YELLOW = '#000';

/** The shape of a ticket in lists: a stub with a picture, texts, and the provider and the price on its edges. */
export function TicketBar({
  provider,
  price,
  priceAt,
  isBusy = false,
  beside,
  children,
  ...press
}: Pick<PressProps, 'onPress' | 'dims'> & {
  provider: string;
  price: Money;
  priceAt: 'top' | 'bottom';
  /**
   * Puts a spinner in place of the picture, and tells screen readers so when the bar can be
   * pressed.
   */
  isBusy?: boolean;
  /** A control of its own at the end. */
  beside?: ReactNode;
  children: ReactNode;
}) {
  const { primary } = usePalette();
  // An empty text means there is no price to show, and the tag is then left out altogether instead
  // of standing there as an empty yellow patch.
  const tag = hundredthsText(price);
  const content = (
    <>
      <View style={styles.stub}>
        <SvgIcon name="vectorBackground" size={51} color={primary.main} />
        <View style={styles.picture}>
          {isBusy ? (
            <Spinner size={28} color={ON_YELLOW} />
          ) : (
            <SvgIcon name="publicTransport" size={32} color={ON_YELLOW} />
          )}
        </View>
      </View>
      <View style={styles.texts}>{children}</View>
    </>
  );
  // With the price on the top edge the label gets half the width, since both share that edge;
  // otherwise it may take 90%. Without `onPress` the bar is a plain view, so it isn't announced as
  // a button. `beside` stays outside the pressable part, which keeps a press on the heart from
  // also opening the ticket.
  return (
    <EdgeLabelled
      label={provider}
      labelWidth={priceAt === 'top' ? '50%' : '90%'}
      style={priceAt === 'bottom' && styles.low}
    >
      <View style={styles.row}>
        {press.onPress ? (
          <Press {...press} aria-busy={isBusy} style={styles.bar}>
            {content}
          </Press>
        ) : (
          <View style={styles.bar}>{content}</View>
        )}
        {beside ? <View style={styles.beside}>{beside}</View> : null}
      </View>
      {tag !== '' && (
        <View style={[styles.price, { [priceAt]: -11, backgroundColor: primary.main }]}>
          <Text style={styles.priceText}>{tag}</Text>
        </View>
      )}
    </EdgeLabelled>
  );
}

/**
 * The tag hangs 11 over its edge, so a bar with the price at the bottom gets a margin of 14 to
 * keep it off the next one. The tag takes no touches, which lets a press on it reach the bar
 * beneath.
 */
const styles = StyleSheet.create({
  low: { marginBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1, flexDirection: 'row', minHeight: 83 },
  stub: {
    width: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderEndWidth: 1,
    borderColor: EDGE_COLOR,
  },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 12, paddingVertical: 14 },
  beside: { paddingEnd: 14 },
  price: {
    position: 'absolute',
    end: 10,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 6,
    pointerEvents: 'none',
  },
  priceText: { ...font(13, 'semiBold'), color: ON_YELLOW },
});
