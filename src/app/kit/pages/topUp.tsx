/*
 * Opens the app with an offer the user can't afford, to try the way through a top-up and back to
 * the payment. The balance is read from the app's shared state, and the price is fixed from it
 * once, so that a later top-up can cover it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Money, moneyText, readMoney } from '#/app/services/money';
import { navigate, useActiveRoute } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { FundsCheckButton } from '#/ui/buttons/FundsCheckButton';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { usePalette } from '#/ui/theme';
import type { KitPageProps } from '..';
import { Case } from '../Case';
import { startApp } from '../demoLogin';

function TooDear() {
  // Null means that there is no balance to read yet. Waiting for it matters, as Offer takes its
  // price from the first balance it is given.
  const balance = useScreenProps(({ availableResources }) => readMoney(availableResources.resources.PLN));
  return balance === null ? null : <Offer balance={balance} />;
}

/** Costs 1 PLN more than there was at first, and stands over the top of the home screen. */
function Offer({ balance }: { balance: Money }) {
  const { neutral } = usePalette();
  // The initialiser runs at mount only. Amounts count in hundredths, so a balance of 5_00 gives a
  // price of 6_00, which stays when the balance grows. Worked out on each drawing, it would keep
  // running ahead of the money.
  const [price] = useState(() => moneyText(balance + 1_00));
  const isHome = useActiveRoute(({ name }) => name === 'MemberHome');
  // Returns after the hooks, and Offer stays mounted while hidden, so the price survives a visit
  // to other screens.
  if (!isHome) return null;
  // The same parameters serve the direct payment and the return after a top-up, so both lead to
  // the same amount.
  const transfer = { amountOperation: price };
  return (
    <View style={[styles.offer, { backgroundColor: neutral.light }]}>
      <FundsCheckButton
        buttonLabel={`Pay ${price} PLN`}
        productPrice={price}
        routeBack="Home_AnyTransfer"
        routeParams={transfer}
        onPress={() => navigate('Home_AnyTransfer', transfer)}
      />
    </View>
  );
}

/** A payment that lacks funds goes on after the top-up. */
export default function TopUp({ openApp }: KitPageProps) {
  const open = () => startApp(() => openApp(<TooDear />));
  return (
    <Case title="Too little money">
      <PrimaryButton label="Show something too dear" onPress={() => void open()} />
    </Case>
  );
}

const styles = StyleSheet.create({
  offer: { position: 'absolute', top: 0, start: 0, end: 0, paddingHorizontal: 16 },
});
