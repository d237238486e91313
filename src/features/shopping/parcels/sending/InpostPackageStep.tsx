/*
 * Draws the first step of sending a parcel: two groups of radio options, for the size and for the
 * insurance, built from the carrier's offer. It keeps no state of its own: the chosen values come
 * in from the owner, and a choice goes out with just the field that changed, for the owner to
 * merge. Both kinds of option end up in the same OptionCard, which lays out an icon, captions with
 * texts and a price tag.
 */
import { StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { FormRadio } from '#/ui/forms/FormRadio';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { InsuranceTemplate, PackageTemplate, ShipmentTemplate } from '../requests';
import { dimensionsText, sizeLook } from '../shipments';
import type { Draft } from './draft';

const NARROW = 400;

/** The size of the parcel and its insurance. */
export function InpostPackageStep({
  data,
  state,
  onChange,
}: {
  data: ShipmentTemplate;
  /**
   * Holds the size's code, such as "A", and the insurance's name instead of the objects, so the
   * same choice can be priced again by a later offer.
   */
  state: Draft['package'];
  onChange: (change: Partial<Draft['package']>) => void;
}) {
  const t = useText();
  return (
    <>
      <FormRadio
        label={t('inpost__package_size')}
        data={data.templates.map((size) => ({ value: size.template, text: <InpostPackageCard {...size} /> }))}
        value={state.packageSize}
        onChange={(packageSize: string) => onChange({ packageSize })}
        style={styles.option}
      />
      <FormRadio
        label={t('insurance')}
        data={data.insurance_templates.map((cover) => ({
          value: cover.name,
          text: <InpostInsuranceCard {...cover} />,
        }))}
        value={state.insuranceName}
        onChange={(insuranceName: string) => onChange({ insuranceName })}
        style={styles.option}
      />
    </>
  );
}

/**
 * The spread of sizeLook brings the label and the iconSize that OptionCard requires.
 */
function InpostPackageCard(size: PackageTemplate) {
  const t = useText();
  return (
    <OptionCard
      {...sizeLook(size.name, t)}
      icon="package"
      facts={[
        [t('inpost__package_size'), `Max. ${dimensionsText(size)}`],
        [t('inpost__package_weight'), `${t('up_to')} ${sumText(size.weight, size.weight_unit)}`],
      ]}
      tag={sumText(size.price)}
    />
  );
}

function InpostInsuranceCard({ service_value, cost }: InsuranceTemplate) {
  const t = useText();
  // The amount may come as a text: "5000.50" gives 5000. With 0, as in NO_INSURANCE, the caption
  // for no insurance stands alone, and the cost of 0 leaves the tag out. A cost of "1.10" gives
  // the tag "+1.10 PLN".
  const insured = Math.trunc(Number(service_value));
  return (
    <OptionCard
      label={t('inpost__insurance')}
      icon="insurance"
      iconSize={50}
      facts={[
        insured ? [t('inpost__insurance_amount'), `${t('up_to')} ${insured} PLN`] : [t('no_insurance')],
      ]}
      tag={cost ? `+${cost} PLN` : undefined}
    />
  );
}

function OptionCard({
  label,
  icon,
  iconSize,
  facts,
  tag,
}: {
  label: string;
  icon: IconName;
  iconSize: number;
  /**
   * Captions double as keys, so they must differ within a card. One without a text stands alone.
   */
  facts: [caption: string, text?: string][];
  /** What it costs. */
  tag?: string;
}) {
  const { neutral, primary, immutable } = usePalette();
  // A frame 399 wide gets the small texts in size 10, one of 400 in size 12.
  const size = useFrameSize().width < NARROW ? 10 : 12;
  const color = { color: neutral.darkGray };
  return (
    <View style={styles.card}>
      <View style={styles.icon}>
        <SvgIcon name={icon} size={iconSize} color={primary.main} />
      </View>
      <View style={styles.texts}>
        <Text style={[font(15, 'semiBold'), color]}>{label}</Text>
        {facts.map(([caption, text]) => (
          <View key={caption}>
            <Text style={[font(size, 'semiBold'), color]}>{caption}</Text>
            {text ? <Text style={[font(size), color]}>{text}</Text> : null}
          </View>
        ))}
        {tag ? (
          <View style={[styles.tag, { backgroundColor: primary.main }]}>
            <Text numberOfLines={1} style={[font(13, 'semiBold'), { color: immutable.darkGray }]}>
              {tag}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  option: { width: '100%', paddingHorizontal: 14, borderRadius: 12 },
  card: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, marginStart: 10 },
  icon: { width: 60, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  tag: { alignSelf: 'flex-end', paddingHorizontal: 10, paddingVertical: 2, borderRadius: 12 },
});
