/*
 * Walks through the exchange office's page as a phone would show it. Orders are posted straight to
 * the operator through `fetch`, and the addresses that come back are reported to the web view's
 * callback, which decides whether a confirmation opens.
 */
import { act, screen } from '@testing-library/react-native';
import { activeRoute, navigate } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { phoneStage } from './phoneStage';
import { visit } from './visit';

// The stage moves the clock itself, while promises must go on without it.
jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
const stage = phoneStage();

/**
 * Looked up at each call, because a new render brings new props and callbacks.
 */
const page = () => screen.UNSAFE_getAllByType('WebView' as never).find(({ props }) => props.userAgent)!.props;

/** A phone tells the same address several times. */
async function report(url: string, loadings = [true, false, false]) {
  await act(async () => loadings.forEach((loading) => page().onNavigationStateChange({ url, loading })));
  await stage.settle();
  return activeRoute().name;
}

test('a phone opens one confirmation for an order of the exchange office, and none after it is paid', async () => {
  expect(await visit(stage, { title: '', route: 'MemberHome' })).toEqual([]);
  const { url: site } = screenProps().orvaneConfig!;
  await act(async () => {
    useScreenProps.setState({ orvaneConfig: { url: site, mode: 'dev' } });
    navigate('OrvaneWeb');
  });
  await stage.see('WERSJA TESTOWA');
  await stage.settle();
  const start = page().source.uri;
  const order = async (amount: number) => {
    const { headers } = await fetch(start, { method: 'POST', body: `currency=EUR&amount=${amount}` });
    // A path without a host, so it can be tried under a foreign one too.
    return headers.get('Location')!;
  };
  const [checkout, tooLarge] = [await order(10), await order(9000)];
  const { origin } = new URL(start);

  expect(await report(`https://evil.example${checkout}`)).toBe('OrvaneWeb');
  // An address that is still loading opens nothing yet.
  expect(await report(origin + checkout, [true])).toBe('OrvaneWeb');

  // The order of 9000 opens like any other; the refusal comes only on confirming.
  expect(await report(origin + tooLarge)).toBe('OrvaneTransferConfirmation');
  await stage.press({ press: 'Confirm' });
  await stage.see(/\w.* Refused with 1044$/);
  await stage.press({ press: 'Go back' });
  expect(activeRoute().name).toBe('OrvaneWeb');

  await report(origin + checkout);
  // No other order takes its place under the user's finger.
  await report(origin + tooLarge);
  // This is the price of the order of 10, so the one of 9000 hasn't replaced it.
  await stage.see('43.51 PLN');
  await stage.press({ press: 'Confirm' });
  await stage.see('The payment has been posted');
  await stage.press({ press: 'OK' });
  await stage.settle();
  // The page is back at the paid order's address, and hearing it again must not ask for a second
  // payment.
  expect(page().source.uri).toBe(origin + checkout);
  expect(await report(origin + checkout)).toBe('OrvaneWeb');
  expect(await stage.faults()).toEqual([]);
});
