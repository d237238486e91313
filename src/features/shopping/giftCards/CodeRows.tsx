/*
 * Lays out the facts of a delivered card as labelled rows, from its validity date to its barcode.
 * The date and the code are there in every case, while the serial number, PIN, manual and barcode
 * get a row only if the card has them. The code is copied with one press, but the PIN stays hidden
 * until `ValidateUserModal` reports success. The manual is parsed here and handed to its own
 * screen as ready points.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { useNavigation } from '#/app/services/navigation';
import { ValidateUserModal } from '#/features/onboarding';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Barcode } from '#/ui/codes/Barcode';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import { readManual } from './manual';
import type { GiftCardCode } from './requests';

/** All that is needed to pay with a delivered card. */
export function CodeRows({ code: card }: { code: GiftCardCode }) {
  const t = useText();
  const { navigate } = useNavigation();
  const { neutral, primary } = usePalette();
  const link = useLinkText();
  const { code, pin, code_valid_to: validTo, code_serial_number: serial, bar_code: bars } = card;
  // Empty when the manual is missing, unreadable or without usable points, and then the row that
  // opens it is left out.
  const pointData = readManual(card.card_service.manual);
  const value = [styles.value, { color: neutral.darkGray }];
  return (
    <>
      <Row label={t('top_ups__valid_to')}>
        <Text style={value}>{validTo}</Text>
      </Row>
      {serial ? (
        <Row label={t('top_ups__serial_number')}>
          <Text style={value}>{serial}</Text>
        </Row>
      ) : null}
      <Row label={t('top_ups__code')}>
        <Press
          aria-label={`${t('more__copy')}: ${code}`}
          onPress={() => void copyText(code, `${t('top_ups__code')} ${t('has_been_copied')}`)}
          style={styles.action}
        >
          <Text style={value}>{code}</Text>
          <SvgIcon name="copy" size={18} color={primary.main} />
        </Press>
      </Row>
      {pin ? (
        <Row label={t('top_ups__card_pin')}>
          <Pin pin={pin} />
        </Row>
      ) : null}
      {pointData.length > 0 && (
        <Row label={t('manual')}>
          <Press
            aria-label={`${t('show')}: ${t('manual')}`}
            onPress={() => navigate('EntertainmentManual', { pointData })}
            style={styles.action}
          >
            <Text style={[styles.value, link]}>{t('show')}</Text>
          </Press>
        </Row>
      )}
      {bars ? (
        <>
          <Row label={t('barcode')} />
          <Barcode value={bars} />
        </>
      ) : null}
    </>
  );
}

/** Hidden until the user has shown that it is they who hold the phone. */
function Pin({ pin }: { pin: string }) {
  const t = useText();
  const link = useLinkText();
  // Kept in this component alone, so a PIN that was revealed is hidden again once the row is
  // unmounted and mounted anew.
  const [isRevealed, setIsRevealed] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  // Runs both after a successful check and on later presses. Setting the flag again changes
  // nothing then, so a later press just copies the PIN once more.
  const reveal = () => {
    setIsRevealed(true);
    void copyText(pin, `PIN ${t('has_been_copied')}`);
  };
  // Before the reveal a press only opens the check; the PIN itself is neither drawn nor copied
  // until `onSuccess`. Swapping the handler by `isRevealed` spares the user a second check.
  return (
    <>
      <Press onPress={isRevealed ? reveal : () => setIsAsking(true)} style={styles.action}>
        <Text style={[styles.value, font(16, 'semiBold'), link]}>
          {isRevealed ? pin : t('show_and_copy')}
        </Text>
      </Press>
      <ValidateUserModal isVisible={isAsking} setIsVisible={setIsAsking} onSuccess={reveal} />
    </>
  );
}

/**
 * Children are optional because the barcode's row holds its label alone, with the bars drawn below
 * it at full width. Rows wrap, so a long value moves under its label.
 */
function Row({ label, children }: { label: string; children?: ReactNode }) {
  const { neutral } = usePalette();
  return (
    <View style={styles.row}>
      <Text style={[font(16, 'semiBold'), { color: neutral.darkGray }]}>{label}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: 15,
    minHeight: 44,
  },
  value: { ...font(16), flexShrink: 1 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minWidth: 44,
    maxWidth: '100%',
    minHeight: 44,
  },
});
