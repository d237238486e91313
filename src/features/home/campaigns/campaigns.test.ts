/*
 * Checks three decisions about campaigns: whether a slide offers the link that puts it away, where
 * a banner leads and which words name it.
 */
import { destinationOf } from './destination';
import { wordsOf } from './page';
import { hasPutAwayLink } from './putAwayLink';

const slide = { id: 1, template: '' };

// Each row overrides the defaults of one campaign slide at index 0. In the last row even an empty
// promotion counts as present, so the link is withheld from a campaign that comes once.
test.each([
  ['one campaign', {}, true],
  ['a campaign that comes once, alone', { showOnce: true }, true],
  ['a promotion that comes once', { promotion: { listData: [slide], showOnce: true } }, false],
  ['the campaign after it', { promotion: { listData: [slide], showOnce: true }, index: 1 }, true],
  [
    'a campaign that comes once, after a promotion',
    { promotion: { listData: [slide] }, showOnce: true, index: 1 },
    false,
  ],
  ['a campaign that comes once, after no slide', { promotion: { listData: [] }, showOnce: true }, false],
])('whether a slide can be put away: %s', (_name, shown, isOffered) => {
  expect(hasPutAwayLink({ listData: [slide], showOnce: false, index: 0, ...shown })).toBe(isOffered);
});

// A known screen wins over the address, and an unknown one falls back to it. The parameter changes
// the target only together with MainTalvek, and an address with the javascript scheme leads
// nowhere.
test.each([
  [{ navigate_view: 'Affiliate', navigate_url: 'https://a.example' }, ['Affiliate']],
  [{ navigate_view: 'MainTalvek', parameter: 'u1' }, ['VoucherNew', { uuid: 'u1' }]],
  [{ navigate_view: 'MainTalvek' }, ['MainTalvek']],
  [
    { navigate_view: 'ScreenOfTomorrow', navigate_url: 'https://a.example' },
    ['Home_WebView', { url: 'https://a.example' }],
  ],
  [{ navigate_view: '', navigate_url: 'javascript:alert(1)' }, undefined],
  [{ parameter: 'u1' }, undefined],
])('where a banner leads: %j', (banner, destination) => {
  expect(destinationOf({ ...slide, ...banner })).toEqual(destination);
});

test('a banner is called by its words', () => {
  // The style goes together with its content, other tags turn into spaces, and runs of white space
  // shrink to one.
  expect(wordsOf('<style>b{}</style><b class="x">Save</b>\n<i>10&nbsp;%</i> &amp; more')).toBe(
    'Save 10 % & more',
  );
});
