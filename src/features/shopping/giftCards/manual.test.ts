/*
 * Checks that `readManual` keeps usable points, drops broken ones and yields an empty list for
 * text that is no JSON.
 */
import { readManual } from './manual';

const first = { label: 'At the till', stepsData: ['Show it', 'Pay'] };
const second = { label: 'Online', stepsData: ['Paste it'] };

// `toEqual` ignores undefined properties, so the last point matches although its `label` is
// present as undefined.
test.each([
  [JSON.stringify([first, second]), [first, second]],
  [null, []],
  ['[]', []],
  ['{"label":"No list"}', []],
  [
    '[null, 7, {"label":"Call us","stepsData":"now"}, {"label":{},"stepsData":[{},"Pay"]}]',
    [{ label: 'Call us', stepsData: [] }, { stepsData: ['Pay'] }],
  ],
])('the manual %s', (text, points) => expect(readManual(text)).toEqual(points));

test('a manual that is no JSON is none, and the console tells', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(readManual('Show it at the till')).toEqual([]);
  expect(warn).toHaveBeenCalledTimes(1);
});
