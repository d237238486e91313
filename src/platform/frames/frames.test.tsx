/*
 * Checks which loads the two phone frames let through, and when a page frame appears at all. The
 * web view is replaced by a bare element, so each test renders a frame, takes the handlers or
 * settings off that element and calls or compares them directly. No page is ever fetched.
 */
import { act, render, screen } from '@testing-library/react-native';
import { PermissionsAndroid, Platform } from 'react-native';
import { HtmlFrame } from './HtmlFrame';
import { PageFrame } from './PageFrame';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const webView = () => screen.UNSAFE_getByType('WebView' as any).props;

/** What becomes of a load that the web view asks about. Android tells its address alone. */
function outcome(onLink: jest.Mock, load: { url: string; isTopFrame?: boolean; navigationType?: string }) {
  const isLoaded = webView().onShouldStartLoadWithRequest(load);
  // A refused load counts as handed over once `onLink` has been called, so each case needs a fresh
  // mock.
  return isLoaded ? 'loaded' : onLink.mock.calls.length ? 'handed over' : 'dropped';
}

const IPHONE = { isTopFrame: true, navigationType: 'other' };

const page = (more: object) => (
  <PageFrame
    address="https://shop.example"
    onAddress={() => {}}
    onLoaded={() => {}}
    onFailed={() => {}}
    {...more}
  />
);

// The `file:` case holds the pattern to the start of the address: `https:` further along must not
// let it load.
test.each([
  [{ url: 'https://bank.example/pay' }, 'loaded'],
  [{ ...IPHONE, url: 'https://bank.example/pay' }, 'loaded'],
  [{ url: 'about:srcdoc', isTopFrame: false }, 'loaded'],
  [{ url: 'blob:https://shop.example/1', isTopFrame: false }, 'loaded'],
  [{ url: 'tel:112' }, 'handed over'],
  [{ ...IPHONE, url: 'tel:112' }, 'handed over'],
  [{ url: 'file:///secrets?https:' }, 'handed over'],
  [{ url: 'tel:112', isTopFrame: false }, 'dropped'],
])('in a page %j is %s', (load, expected) => {
  const onLink = jest.fn();
  render(page({ onLink }));
  expect(outcome(onLink, load)).toBe(expected);
});

test('a page with a script is listened to, or an iPhone would not run it', () => {
  render(page({ script: 'fill()' }));
  // No `onMessage` is given to the frame, so its handler must exist because of the script alone
  // and ignore what it gets.
  expect(() => webView().onMessage({ nativeEvent: { data: 'hello' } })).not.toThrow();
});

test.each([
  [{ url: 'about:blank' }, 'loaded'],
  [{ url: 'https://film.example', isTopFrame: false }, 'loaded'],
  [{ url: 'https://refresh.example' }, 'dropped'],
  [{ ...IPHONE, url: 'https://refresh.example' }, 'dropped'],
  [{ ...IPHONE, url: 'https://shop.example', navigationType: 'click' }, 'handed over'],
])('in HTML from elsewhere %j is %s', (load, expected) => {
  const onLink = jest.fn();
  render(<HtmlFrame html="" isTouchable onLink={onLink} />);
  expect(outcome(onLink, load)).toBe(expected);
});

// After the name: rights held before, rights given when asked, number of questions, and whether
// the page learns the place. A rough right held already means no question, yet still `false`.
test.each([
  ['has allowed nothing, and allows the exact place', [], ['COARSE', 'FINE'], 1, true],
  ['has allowed nothing, and allows the rough place', [], ['COARSE'], 1, false],
  ['has allowed the rough place', ['COARSE'], [], 0, false],
  ['has allowed the exact place', ['COARSE', 'FINE'], [], 0, true],
])(
  'a page opens on Android when its user has answered: who %s',
  async (_who, had, given, questions, learns) => {
    jest.replaceProperty(Platform, 'OS', 'android');
    // Both mocks share this set, so the check after the question sees what was just given.
    const allowed = new Set(had);
    const isAllowed = async (name: string) => allowed.has(/COARSE|FINE/.exec(name)![0]);
    jest.spyOn(PermissionsAndroid, 'check').mockImplementation(isAllowed);
    const ask = jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async () => {
      for (const name of given) allowed.add(name);
      return {} as never;
    });
    render(page({ allowsLocation: true }));
    expect(screen.toJSON()).toBeNull();
    // Lets the pending promises settle, after which the rights are set and the web view is drawn.
    await act(async () => {});
    expect([ask.mock.calls.length, webView().geolocationEnabled]).toEqual([questions, learns]);
    jest.restoreAllMocks();
  },
);
