/*
 * Shows a package of benefits in a floating box, with a button that takes it and a cross that only
 * closes. Whether it is visible is up to the owner, so both ways out end in `setShowModal(false)`.
 * The texts of the offer are written here in Polish, while the label of the cross is translated.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { PointsBox } from '#/ui/cards/PointsBox';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

// The package is sold in Poland only.
const TITLE = 'Skorzystaj z benefitów!';
/**
 * Each text is also the key of its row, so no two may be alike.
 */
const BENEFITS = [
  'Szybki przelew za 0 zł wprost na konto',
  'Pakiet Usług Medycznych tj. dostęp do lekarzy specjalistów, usługi stomatoligiczne, badania laboratoryjne i ocena ich wyników, konsultacje i porady online i w placówkach stacjonarnych',
  'Wakacje od spłaty raty',
];

/** Offers a package of benefits. Its owner holds the flag `showModal`. */
export function BenefitsPromoModal({
  showModal,
  setShowModal,
  handleChangeProductId,
}: {
  showModal: boolean;
  setShowModal: (isShown: boolean) => void;
  /** Told true when the user wants the package. */
  handleChangeProductId: (isWanted: boolean) => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  // Serves the cross, the request to close that comes from `Floating`, and the end of `activate`.
  const close = () => setShowModal(false);
  // The owner is told first, then the box closes without waiting for anything. Closing by the
  // cross says nothing about the package: false is never passed on from here.
  const activate = () => {
    handleChangeProductId(true);
    close();
  };
  return (
    <Floating isVisible={showModal} onRequestClose={close} label={TITLE}>
      <View style={[styles.box, { backgroundColor: neutral.white }]}>
        <ScrollView contentContainerStyle={styles.content}>
          <Press aria-label={t('close')} onPress={close} style={styles.close}>
            <Glyph name="times" size={25} color={neutral.gray} />
          </Press>
          <Text role="heading" style={[styles.title, { color: primary.main }]}>
            {TITLE}
          </Text>
          {BENEFITS.map((benefit) => (
            <PointsBox key={benefit} point="✓" data={[benefit]} style={styles.benefit} />
          ))}
          <ButtonNext inverted label="Aktywuję pakiet" onPress={activate} />
        </ScrollView>
      </View>
    </Floating>
  );
}

/**
 * `flexShrink` lets the box become lower than its content, which then scrolls inside it.
 * `overflow` cuts that content to the rounded corners.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1, borderRadius: 16, overflow: 'hidden' },
  content: { paddingHorizontal: 20, paddingBottom: 10 },
  close: { alignSelf: 'flex-end', padding: 10, marginEnd: -15 },
  title: { ...font(22, 'semiBold'), textAlign: 'center' },
  benefit: { marginTop: 30, paddingVertical: 10 },
});
