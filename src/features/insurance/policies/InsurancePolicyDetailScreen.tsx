/*
 * Shows one policy in full: its kind and dates, the people, the number with a link to the
 * document, the price and the insurer's contacts. The policy comes whole as a screen parameter, so
 * nothing is loaded here. Each tile groups a few `Fact` rows, and a row with an address opens it
 * through `openAddress`. An inactive policy also gets a button that hands it to `renew`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Insurer } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import { priceText } from '#/app/services/money';
import { openAddress } from '#/app/services/openAddress';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { EmojiTileHeader } from '#/ui/blocks/EmojiTileHeader';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { InsurancePolicy } from '../requests';
import { documentAddress, isActive, kindOf, validityText } from './policy';
import { renew } from './renew';

/**
 * A card around some facts. `tile` comes after the card's own style, so its spacing wins where
 * both set it.
 */
function InsurancePolicyInfoTile({ children }: { children: ReactNode }) {
  return <View style={[useCard(), styles.tile]}>{children}</View>;
}

/** With `address` the value is a link. */
function Fact({
  icon,
  label,
  value,
  address,
}: {
  icon?: string;
  label: string;
  value: string;
  /**
   * Opened on press: the print service's address for the document, or a `tel:` or `mailto:` one
   * for a contact.
   */
  address?: string;
}) {
  const { neutral } = usePalette();
  // Shared by the label and a plain value. The value puts its medium font after this, and in a
  // style array the later entry wins.
  const text = [font(15), { color: neutral.darkGray }];
  return (
    <View style={styles.fact}>
      <View style={styles.label}>
        {icon && <SvgIcon name={icon} size={20} color={neutral.darkGray} />}
        <Text style={[text, styles.shrinking]}>{label}</Text>
      </View>
      {address ? (
        <LinkButton
          label={value}
          labelStyle={font(15)}
          onPress={() => void openAddress(address)}
          style={styles.shrinking}
        />
      ) : (
        <Text style={[text, font(15, 'medium'), styles.shrinking]}>{value}</Text>
      )}
    </View>
  );
}

export default function InsurancePolicyDetailScreen({ data: policy }: { data: InsurancePolicy }) {
  const t = useText();
  const { neutral } = usePalette();
  // Only disables the button, which is drawn for an inactive policy alone. The list differs: there
  // an active policy can be renewed too.
  const isRenewalOff = useScreenProps((props) => props.userDisabledModules.tueuropa);
  // For an insurance type that `kindOf` doesn't know, `type` is undefined while the label is still
  // set. The header then falls back to the travel icon.
  const { type, label } = kindOf(policy);
  // Read once per render for both the header and the renewal button, so the two can't disagree.
  const active = isActive(policy, clock.now());
  // Missing insured persons count as 0, and a missing holder leaves the name blank.
  const { policy_number, policy_holder, insureds = [] } = policy.details;
  const { first_name = '', last_name = '' } = policy_holder?.data ?? {};
  // Undefined without a known kind, which leaves out the whole contact tile. The phone number is
  // shown as it is written, but its spaces are removed for the link: "12 34 56" is dialled as
  // `tel:123456`.
  const contact = type && Insurer.contacts[type];

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <EmojiTileHeader icon={type ?? 'travel'} label={label} date={validityText(policy)} isActive={active} />
      <InsurancePolicyInfoTile>
        <Fact label={t('insurance__details__owner')} value={`${first_name} ${last_name}`} />
        <Fact label={t('insurance__details__people')} value={String(insureds.length)} />
      </InsurancePolicyInfoTile>
      <InsurancePolicyInfoTile>
        <Fact label={t('insurance__details__num')} value={policy_number ?? ''} />
        <Fact label="Umowa" value="Pobierz polisę" address={documentAddress(policy)} />
      </InsurancePolicyInfoTile>
      <InsurancePolicyInfoTile>
        <Fact label={t('amount')} value={priceText(policy.documentValue, policy.documentCurrency)} />
      </InsurancePolicyInfoTile>
      {contact && (
        <InsurancePolicyInfoTile>
          <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.black }]}>
            {t('insurance__details__in_case')}
          </Text>
          <Fact
            icon="phone"
            label={t('phone_number')}
            value={contact.phone}
            address={`tel:${contact.phone.replace(/\s/g, '')}`}
          />
          <Fact
            icon="emailContact"
            label={t('email')}
            value={contact.email}
            address={`mailto:${contact.email}`}
          />
        </InsurancePolicyInfoTile>
      )}
      {!active && (
        <ButtonNext
          inverted
          label={t('renew')}
          disabled={isRenewalOff}
          onPress={() => renew(policy)}
          style={styles.renew}
        />
      )}
    </ScrollView>
  );
}

/**
 * `shrinking` is needed because views and texts in React Native don't shrink by default: without
 * it a text wider than the tile would run over the edge instead of breaking into lines.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: HELP_ROOM },
  tile: { marginBottom: 12, paddingHorizontal: 14, paddingVertical: 4 },
  heading: { ...font(15, 'medium'), paddingTop: 10 },
  // A long value moves under its label.
  fact: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    minHeight: 44,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  renew: { width: '50%', alignSelf: 'center' },
});
