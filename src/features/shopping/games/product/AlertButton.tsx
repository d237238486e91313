import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGuard } from '#/app/services/paymentGuard';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { font } from '#/ui/theme';
import { changeAlert, type GameProduct, type Id } from '../requests';
import { PriceAlertModal } from './PriceAlertModal';

/** Puts the product on the watch list, or takes it off. */
export function AlertButton({
  productId,
  product: { watched, ourPrice },
  onChanged,
}: {
  productId: Id;
  product: GameProduct;
  /** The button stays busy until it has ended. */
  onChanged: (watched: boolean) => Promise<void>;
}) {
  const t = useText();
  const guard = useGuard();
  const [isAsking, setIsAsking] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const change = async (price?: string) => {
    if (!guard.take()) return;
    setIsBusy(true);
    if (await changeAlert(productId, price)) await onChanged(price !== undefined);
    setIsBusy(false);
    guard.release();
  };

  return (
    <>
      <ButtonNext
        inverted={!watched}
        label={t(
          watched
            ? 'games_and_software__remove_notification_alert'
            : 'games_and_software__add_notification_alert',
        )}
        isLoading={isBusy}
        onPress={() => (watched ? change() : setIsAsking(true))}
        style={styles.button}
        textStyle={font(13, 'semiBold')}
      />
      <PriceAlertModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        ourPrice={ourPrice}
        onConfirmPress={(price) => {
          recordAction('GAMES_AND_SOFTWARE', 'AddToWatchlist');
          void change(price);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // In languages with long words it takes a line of its own.
  button: { width: 'auto', maxWidth: '100%', flexGrow: 1, height: 44, marginVertical: 0 },
});
