/*
 * Toggles the price alert of one product. A watched product is taken off at once, while for an
 * unwatched one the sheet first asks for a price. Both ways end in `change`, and the button shows
 * that its request is running.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { recordAction } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { font } from '#/ui/theme';
import { changeAlert, type GameProduct, type Id } from '../requests';
import { PriceAlertModal } from './PriceAlertModal';

/** Puts the product on the watch list, or takes it off. */
export function AlertButton({
  productId,
  product: { watched, ourPrice },
}: {
  productId: Id;
  product: GameProduct;
}) {
  const t = useText();
  const [isAsking, setIsAsking] = useState(false);
  const [isBusy, run] = useWork();

  // The price decides what is asked: with one `changeAlert` stores the alert, without one it
  // removes it.
  const change = (price?: string) => run(() => changeAlert(productId, price));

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
          // Reached only with a confirmed price, so a cancelled sheet neither records anything nor
          // asks the server.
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
