/*
 * Draws a question with a confirm button, a cancel button and an optional bar that leads to the
 * plans. The owner holds the visibility; this component only asks for it to change. A press first
 * hands its action to useChosen and then asks to be hidden, and Floating reports through onHidden
 * when the modal has gone, which is the moment the action runs. Navigation started by an action
 * therefore doesn't compete with a modal still on the screen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/**
 * Asks whether the user agrees to a fee. Without texts of its own it says that the free transfers are used up,
 * and leads to the plans. `onConfirm` and `onTariff` run once it has gone.
 */
export function TariffInfoModal({
  isVisible,
  setIsVisible,
  onCancel = () => setIsVisible(false),
  onConfirm,
  onConfirmLabel,
  topRowContent,
  bottomRowContent,
  isTariffVisible = true,
  onTariff,
  fee = '2 PLN',
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /**
   * Replaces the default closing, so an owner that passes its own must lower isVisible itself. It
   * belongs to the cancel button; closing by onRequestClose goes straight to setIsVisible.
   */
  onCancel?: () => void;
  onConfirm?: () => void;
  onConfirmLabel?: string;
  /** An empty text leaves the line out; so does an empty `fee`. */
  topRowContent?: string;
  bottomRowContent?: string;
  /** The bar that leads to the plans. */
  isTariffVisible?: boolean;
  onTariff?: () => void;
  /**
   * The default applies only when the prop is undefined. An empty fee, as feeText gives for a plan
   * without a monthly charge, stays empty and removes the dashed box.
   */
  fee?: string;
}) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  const { choose, onHidden } = useChosen(isVisible);
  // Returns a press handler rather than acting at once. The action is stored before the visibility
  // changes, so it is already in place when onHidden comes. Without an action the button merely
  // closes the modal.
  const closeFor = (action?: () => void) => () => {
    choose(action);
    setIsVisible(false);
  };
  // Clears the choice, so nothing follows once the modal has gone.
  const cancel = () => {
    choose(undefined);
    onCancel();
  };
  const text = { color: neutral.darkGray };
  // `??` lets an empty text through, and the filter below then drops that row; `||` would bring
  // the default text back instead. With an empty top row and an undefined bottom row, only
  // tariff__limit_exceed_02 is shown. The texts also serve as React keys, so the two rows should
  // differ.
  const rows = [
    topRowContent ?? t('tariff__limit_exceed_01'),
    bottomRowContent ?? t('tariff__limit_exceed_02'),
  ];
  return (
    <Floating
      isVisible={isVisible}
      onRequestClose={() => setIsVisible(false)}
      onHidden={onHidden}
      label={t('information')}
    >
      <View style={[styles.emblem, { backgroundColor: neutral.white }]}>
        <SvgIcon name="questionMark" size={70} color={primary.main} />
      </View>
      <ScrollView style={[styles.sheet, { backgroundColor: neutral.white }]}>
        <View style={styles.content}>
          <Text role="heading" style={[font(24, 'semiBold'), styles.centered, text]}>
            {t('information')}
          </Text>
          {rows.filter(Boolean).map((row) => (
            <Text key={row} style={[font(15), styles.centered, text]}>
              {row}
            </Text>
          ))}
          {!!fee && (
            <View style={[styles.fee, { borderColor: primary.main }]}>
              <Text style={[font(20, 'semiBold'), text]}>{fee}</Text>
            </View>
          )}
          <ButtonNext
            inverted
            label={onConfirmLabel ?? t('agree_and_pay')}
            onPress={closeFor(onConfirm)}
            textStyle={styles.label}
            style={styles.button}
          />
          <ButtonNext label={t('cancel')} onPress={cancel} textStyle={styles.label} style={styles.button} />
        </View>
        {isTariffVisible && (
          <View style={[styles.bar, { backgroundColor: primary.main }]}>
            <Text style={[font(14, 'medium'), styles.centered, { color: immutable.darkGray }]}>
              {t('tariff__get_plan')}
            </Text>
            <ButtonNext
              inverted
              bgColor={immutable.white}
              label={t('tariff__plans')}
              onPress={closeFor(onTariff)}
              textStyle={[styles.label, { color: immutable.darkGray }]}
            />
          </View>
        )}
      </ScrollView>
    </Floating>
  );
}

/**
 * The emblem is 70 plus twice 6, so 82 across. A radius of 41 makes it round, and the margin of
 * -41 lays its lower half over the sheet, with zIndex keeping it on top. The content's top padding
 * of 48 clears that half by 7, so these numbers must change together.
 */
const styles = StyleSheet.create({
  emblem: { alignSelf: 'center', padding: 6, marginBottom: -41, borderRadius: 41, zIndex: 1 },
  sheet: { flexGrow: 0, borderRadius: 45 },
  content: { paddingHorizontal: 20, paddingTop: 48, paddingBottom: 25, gap: 8 },
  centered: { textAlign: 'center' },
  fee: {
    alignSelf: 'center',
    marginVertical: 6,
    paddingHorizontal: 24,
    paddingVertical: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 25,
  },
  button: { marginTop: 4, marginBottom: 0 },
  label: { fontSize: 16 },
  bar: { paddingHorizontal: 30, paddingVertical: 15 },
});
