/*
 * Lays out a voucher's details as one scrolling page: pictures, heart, title, prices, dates,
 * description, validity, instructions and a link to the company. The caller's buttons come last,
 * as `children`. Data comes from two sources that are the same object for a plain offer: `offer`
 * supplies the title, price and description, while `record` is asked first for pictures and the
 * company, and alone for the old price and the favourite mark.
 */
import type { ReactNode } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { HtmlText } from '#/ui/html/HtmlText';
import { HELP_ROOM } from '#/ui/insets';
import { useEntrance } from '#/ui/motion';
import { Slider } from '#/ui/sliders/Slider';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import { FavoriteButton, HEART_SIZE } from '../FavoriteButton';
import { OldPriceTag, PriceTag } from '../PriceTag';
import type { BoughtVoucher, VoucherOffer } from '../requests';
import { validityText } from './rules';

/** What an offer and a bought voucher have in common, above their own buttons. */
export function VoucherPage({
  offer,
  record = offer,
  heart,
  hasPrice = true,
  dates = [],
  children,
}: {
  /**
   * Always needed, even for a bought voucher: the title, price, currency, description and validity
   * are read from here and not from `record`.
   */
  offer: VoucherOffer;
  /** The bought voucher, where it is one: what it says itself holds over its offer. */
  record?: VoucherOffer | BoughtVoucher;
  /**
   * Without it there is no heart button at all; 'gift' shows the same button with `isGift` set.
   */
  heart?: 'heart' | 'gift';
  /**
   * Hides both tags. Where they are shown, the old price appears only if it is a number above
   * zero: null becomes 0 and undefined becomes NaN, and neither passes.
   */
  hasPrice?: boolean;
  /**
   * Ready-made texts, which also serve as React keys, so no two of them may be equal.
   */
  dates?: string[];
  children: ReactNode;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const letters = { color: neutral.darkGray };
  // With `||` an empty string in the record also falls back to the offer. The pictures do the same
  // by length: an empty list in the record gives way to the offer's. If neither names a company,
  // the link is left out even when `show_our_company` is set.
  const company = record.client_shop_uuid || offer.client_shop_uuid;
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Pictures images={(record.images?.length ? record.images : offer.images) ?? []} />
      {heart && (
        <FavoriteButton
          offer={offer}
          isMarked={Boolean(record.is_favorite)}
          isGift={heart === 'gift'}
          style={styles.heart}
        />
      )}
      <View style={styles.texts}>
        <Text role="heading" aria-level={2} style={[font(22, 'semiBold'), styles.centred, letters]}>
          {offer.title}
        </Text>
        {hasPrice && (
          <View style={styles.tags}>
            {Number(record.old_price) > 0 && (
              <OldPriceTag price={record.old_price} currency={offer.currency} />
            )}
            <PriceTag price={offer.price} currency={offer.currency} />
          </View>
        )}
        {dates.length > 0 && (
          <View style={styles.tags}>
            {dates.map((date) => (
              <Text key={date} style={[styles.date, letters]}>
                {date}
              </Text>
            ))}
          </View>
        )}
        <HtmlText html={offer.description} size={13} lineHeight={23} color={neutral.darkGray} />
        {offer.code_valid_months !== undefined && (
          <Text style={[font(13, 'medium'), styles.centred, letters]}>
            {validityText(offer.code_valid_months)}
          </Text>
        )}
        <VoucherHowToUse />
        {record.show_our_company && company ? (
          <LinkButton
            label={t('company_show_more')}
            labelStyle={styles.link}
            onPress={() => navigate('CompanyTalvek', { uuid: company })}
          />
        ) : null}
        {children}
      </View>
    </ScrollView>
  );
}

/**
 * Without pictures a plain box of the same height takes their place, so the heart and the texts
 * below don't move up. The dots, and the margin that makes room for them, come only with two
 * pictures or more.
 */
function Pictures({ images }: { images: { url: string }[] }) {
  const { neutral } = usePalette();
  // The motion is on the wrapper, so the pictures and the empty box enter in the same way.
  const entrance = useEntrance({ y: -30 }, 1_000);
  const box = [styles.picture, { backgroundColor: neutral.light }, images.length > 1 && styles.belowDots];
  return (
    <Animated.View style={[styles.pictures, entrance]}>
      {images.length ? (
        <Slider
          padding={10}
          sliderPadding={10}
          sliderDotsPosition={images.length > 1 ? 'top' : 'none'}
          data={images.map(({ url }) => ({
            content: <Image aria-hidden source={{ uri: url }} style={box} />,
          }))}
        />
      ) : (
        <View style={styles.pictures}>
          <View style={box} />
        </View>
      )}
    </Animated.View>
  );
}

/**
 * `as const` keeps the literal words, so the keys built from them, such as
 * `how_to_use_voucher_step_one`, can be checked against the known texts. A new step needs a text
 * under its key.
 */
const STEPS = ['one', 'two', 'three', 'four', 'five'] as const;

/**
 * The same five steps for every voucher; nothing here depends on the offer.
 */
function VoucherHowToUse() {
  const t = useText();
  const { neutral, amount } = usePalette();
  return (
    <View style={styles.steps}>
      <Text
        role="heading"
        aria-level={3}
        style={[font(15, 'medium'), styles.centred, { color: amount.request }]}
      >
        {t('how_to_use_voucher')}
      </Text>
      {STEPS.map((step) => (
        <Text key={step} style={[font(12), { color: neutral.darkGray }]}>
          {t(`how_to_use_voucher_step_${step}`)}
        </Text>
      ))}
    </View>
  );
}

/**
 * The negative margin of `heart` pulls it up by half of `HEART_SIZE`, over the edge of the
 * pictures. `HELP_ROOM` keeps space free below the last button.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: HELP_ROOM },
  pictures: { paddingHorizontal: 10 },
  picture: { width: '100%', height: 200, borderRadius: 12 },
  belowDots: { marginTop: 8 },
  heart: { alignSelf: 'center', marginTop: -HEART_SIZE / 2 },
  texts: { gap: 12, paddingTop: 10, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  date: { ...font(12), paddingVertical: 6, paddingHorizontal: 12, borderRadius: 10, boxShadow: EDGE },
  steps: { gap: 8, marginTop: 5 },
  link: { fontSize: 14 },
});
