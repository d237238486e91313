/*
 * Tests the browser from its parts to the whole. hostOf and readScroll are called directly, the
 * page scripts run in a separate vm context that gets just the globals they use, and the last test
 * renders InAppBrowser and sends it native events. Fake timers are set before each test, so the
 * scripts' delays of 50 and 100 ms pass only when a test advances them.
 */
import { runInNewContext } from 'node:vm';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { session } from '#/app/services/session';
import { hostOf } from './host';
import { InAppBrowser } from './InAppBrowser';
import { readScroll, SCROLL_SCRIPT, typingScript } from './pageScripts';

beforeEach(() => jest.useFakeTimers());

// What stands before an `@` is not the host, and a backslash ends the host as a slash does. A host
// of more than 30 letters keeps its last 29 behind the ellipsis.
test.each([
  ['https://shop.example/a/b?c=d', 'shop.example'],
  ['https://bank.pl@other.example/login', 'other.example'],
  ['https://other.example\\@bank.pl/', 'other.example'],
  ['https://other.example?bank.pl', 'other.example'],
  ['https://bank.pl.secure-login-for-our-customers.other.example', '…r-our-customers.other.example'],
  ['about:blank', 'about:blank'],
])('%s is a page of %s', (address, host) => expect(hostOf(address)).toBe(host));

// Each fails in its own way: `hello` is no JSON, `null` can't be destructured, the third has no
// position and the fourth has a text where a boolean belongs.
test.each([
  'hello',
  'null',
  '{"isScrollingBottom":true}',
  '{"currentScrollPos":1,"isScrollingBottom":"yes"}',
])('the message %s says nothing of scrolling', (message) => expect(readScroll(message)).toBeUndefined());

// The direction changes only on a movement of more than 110 since the last pause. Steps of exactly
// 110 change nothing, while 300 to 189 is 111 and unfolds. After -80 the script remembers 0, so
// 100 is a movement of 100; measured from -80 it would be 180 and would fold the bars.
test.each<[number[], boolean[]]>([
  [
    [200, 0],
    [true, false],
  ],
  [
    [110, 220, 330],
    [false, false, false],
  ],
  [
    [400, 300, 189],
    [true, true, false],
  ],
  // An iPhone lets a page be pulled beyond its top.
  [
    [-80, 100],
    [false, false],
  ],
])('pauses at %j fold the bars: %j', (positions, folded) => {
  const told: unknown[] = [];
  let scroll = () => {};
  const window = {
    pageYOffset: 0,
    ReactNativeWebView: { postMessage: (text: string) => told.push(readScroll(text)) },
  };
  const document = {
    documentElement: { scrollTop: 0 },
    // Keeps the script's listener, so that the loop below can play the scrolling.
    addEventListener: (_name: string, listener: () => void) => (scroll = listener),
  };
  // A vm context has no timers of its own. Passing in the faked ones lets the test decide when a
  // pause is over.
  runInNewContext(SCROLL_SCRIPT, { window, document, setTimeout, clearTimeout });
  for (const position of positions) {
    // The second call must cancel the timer of the first: otherwise `told` would hold two reports
    // for each position, and the comparison would fail.
    scroll();
    window.pageYOffset = position;
    scroll();
    jest.advanceTimersByTime(50);
  }
  expect(told).toEqual(folded);
});

test('any text is typed as it is, past a framework that watches the field', () => {
  // Quotes, a backslash and a line break would end or break the string in the script if they
  // weren't escaped.
  const text = '"Pod Lipą"\\\n\'); alert(1) //';
  const heard: string[] = [];
  // `value` is an accessor on the prototype, as it is for a browser's input, because that is where
  // the script looks for it.
  class Input {
    typed = '';
    get value() {
      return this.typed;
    }
    set value(next) {
      this.typed = next;
    }
    dispatchEvent = () => heard.push(this.typed);
  }
  // The field's own `value` drops whatever is written. Unless the script puts the prototype's
  // accessor in its place, `heard` would be [''].
  const activeElement = Object.defineProperty(new Input(), 'value', { configurable: true, set: () => {} });
  runInNewContext(typingScript(text), { document: { activeElement }, setTimeout, Event });
  jest.advanceTimersByTime(100);
  expect(heard).toEqual([text]);
});

test('on a phone the bar follows the page, and the keyboard brings the data that the user has', () => {
  jest
    .spyOn(session, 'getPersonalData')
    .mockReturnValue({ city: 'Gdańsk', firstName: 'Ola', lastName: '', pesel: '1' });
  const onChange = jest.fn();
  render(<InAppBrowser url="https://links.example/7" onExternalNavigationChange={onChange} />);
  const buttons = () => screen.getAllByRole('button');
  // The buttons come in the order close, back, forward, so index 1 is the way back, which is
  // disabled until the page reports one.
  expect(buttons()[1]).toBeDisabled();

  const state = { url: 'https://shop.example/', loading: false, canGoBack: true, canGoForward: false };
  fireEvent(screen.UNSAFE_getByType('WebView' as any), 'navigationStateChange', state);
  expect(screen.getByText('shop.example')).toBeOnTheScreen();
  expect(onChange).toHaveBeenCalledWith(state);
  expect(buttons()[1]).toBeEnabled();

  const keyboard = { endCoordinates: { screenY: 400, height: 300 } };
  // Android sends only the second of these events and iOS both, so sending both suits either
  // platform.
  act(() =>
    ['keyboardWillShow', 'keyboardDidShow'].forEach((name) => DeviceEventEmitter.emit(name, keyboard)),
  );
  // Close and two chips: the empty lastName is left out, and pesel is not among the fields of
  // Chips. Their order is that of FIELDS, so the first name precedes the city although the data
  // has it second.
  expect(buttons()).toHaveLength(3);
  expect(buttons()[1]).toHaveTextContent('Ola');
  expect(buttons()[2]).toHaveTextContent('Gdańsk');
});
