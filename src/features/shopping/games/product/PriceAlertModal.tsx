/*
 * Takes a price below the present one and hands it to the caller, or shows the way to the settings
 * where notifications aren't allowed. Confirming only notes the price and closes the sheet; `end`
 * delivers it when the sheet has gone and clears everything for the next opening.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Common } from '#/app/services/common';
import { inCurrency, moneyText, readMoney } from '#/app/services/money';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { openSettings } from '#/platform/outside/openSettings';
import { PushNotifications } from '#/platform/outside/push';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Press } from '#/ui/Press';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import type { Price } from '../requests';
import { highestAlert, isAlertPrice } from './facts';

/** Asks at which price the user wants to be told. Alerts come as notifications, so those must be allowed. */
export function PriceAlertModal({
  isVisible,
  setIsVisible,
  ourPrice,
  onConfirmPress,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  ourPrice: Price;
  /** Runs once the sheet has gone. */
  onConfirmPress: (price: string) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const link = useLinkText();
  // Taken as allowed until the answer comes, so those who have allowed it don't first see the
  // refusal.
  const [isPermitted, setIsPermitted] = useState(true);
  useOpening(() => void PushNotifications.isPermitted().then(setIsPermitted));

  // Undefined until the user types, and the field then shows the present price. That price is
  // itself too high for an alert, so the field counts as empty instead of showing an error, though
  // Ok stays disabled. At 20.00 the user has to go down to 19.99 or less.
  const [typed, setTyped] = useState<string>();
  const price = typed ?? String(ourPrice);
  const isValid = isAlertPrice(price, ourPrice);
  // A ref, as nothing drawn depends on it: it only carries the price from the press to `end`.
  const confirmed = useRef<string>(undefined);

  // Runs however the sheet was closed. Without a confirmed price the caller hears nothing.
  // `AlertButton` keeps this component mounted, so a price left here would be sent again when the
  // next sheet is cancelled.
  const end = () => {
    if (confirmed.current) onConfirmPress(confirmed.current);
    confirmed.current = undefined;
    setTyped(undefined);
  };

  return (
    <BottomSheetModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      label={t(isPermitted ? 'set_alert' : 'no_permission')}
      content={t(isPermitted ? 'games_and_software__notify_me' : 'no_notification_permission__info')}
      onModalHide={end}
    >
      {({ onClose }) =>
        isPermitted ? (
          <>
            <View style={styles.amount}>
              <View style={styles.field}>
                <FormTextInput
                  aria-label={t('price')}
                  keyboardType="decimal-pad"
                  maxLength={8}
                  selectTextOnFocus
                  value={price}
                  onChangeText={(text) => setTyped(Common.onlyMonetaryAsString(text) || '0')}
                  isValid={typed === undefined ? 'empty' : isValid}
                  error={`${t('price')}: 0.01 – ${inCurrency(highestAlert(ourPrice))}`}
                />
              </View>
              <Text style={[styles.currency, { color: neutral.darkGray }]}>PLN</Text>
            </View>
            <ButtonNext
              inverted
              label="Ok"
              disabled={!isValid}
              onPress={() => {
                // Written anew from the amount read, so the caller gets one form of it whatever
                // was typed. Ok is disabled for an invalid price, so there is an amount to read
                // here.
                confirmed.current = moneyText(readMoney(price));
                onClose();
              }}
            />
            <ButtonNext label={t('cancel')} onPress={onClose} style={styles.cancel} />
          </>
        ) : (
          <Press role="link" onPress={openSettings} style={styles.settings}>
            <Text style={[font(16, 'medium'), link]}>{t('go_to_settings')}</Text>
          </Press>
        )
      }
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
  currency: { ...font(16, 'medium'), marginTop: 20 },
  cancel: { marginTop: 0 },
  settings: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
