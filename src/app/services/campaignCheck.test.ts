/*
 * Presses a feature's button under different logins and reads whether slides or the feature itself
 * came up. `logIn` has to run before `press`, because it fills the store that `campaignCheck`
 * reads. What a user puts away outlives the login, and the second test relies on this when the
 * same user returns.
 */
import { answerAll } from '#/test/answers';
import { campaignCheck, campaignTypes, loadCampaigns } from './campaignCheck';
import { endSession } from './endSession';
import { navigate, type Params } from './navigation';
import { session } from './session';

jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://operator.example' }));
jest.mock('./navigation', () => ({ navigate: jest.fn(), preload: () => {} }));

const slides = (...ids: number[]) => JSON.stringify(ids.map((id) => ({ id, template: `<p>${id}</p>` })));

/** A new login; the operator has these campaigns then. */
async function logIn(uuid: string, data: unknown): Promise<void> {
  // Ending the session clears the campaigns and the remembered question, so `loadCampaigns` asks
  // again instead of returning the earlier promise.
  endSession();
  answerAll(200, JSON.stringify({ data }));
  session.setUuid(uuid);
  session.setToken('secret');
  session.login();
  await loadCampaigns();
}

/** What the press leads to: the slides that are shown, or the feature with its `isPresent`. */
function press(showAgain?: boolean) {
  const shown = jest.mocked(navigate).mockClear();
  const open = jest.fn();
  campaignCheck({
    type: campaignTypes.CASHBACK,
    promotion: campaignTypes.CASHBACK_PROMOTION,
    label: 'Cashback',
    navigateTo: 'CashbackCampaign',
    defaultAction: open,
    showAgain,
  });
  const params: Params | undefined = shown.mock.calls[0]?.[1];
  const ids = (list: { id: number }[] = []) => list.map(({ id }) => id);
  return {
    params,
    result: params ? [ids(params.promotionData?.listData), ids(params.listData)] : open.mock.calls[0][0],
  };
}

test('a feature opens at once when there is nothing to tell, or nothing that can be read', async () => {
  await logIn('anna', []);
  expect(press().result).toBe(false);
  await logIn('anna', [null, { type: 'cashback', content: '{"id"' }, { type: 'cashback', content: '[7]' }]);
  expect(press().result).toBe(false);
  // `showAgain` only overrides what was put away; it can't bring slides that couldn't be read.
  expect(press(true).result).toBe(false);
});

test('campaigns are shown until they are put away, each by itself, for each user', async () => {
  const sent = [
    { type: 'cashback', content: slides(1, 2) },
    { type: 'cashbackPromotion', content: slides(3), show_once: true },
  ];
  await logIn('anna', sent);
  expect(press().result).toEqual([[3], [1, 2]]);
  // The promotion comes once.
  expect(press().result).toEqual([[], [1, 2]]);
  // This puts away 1 and 2 only; 3 went with its first showing, so the next press opens the
  // feature.
  press().params!.dontShowAgain();
  expect(press().result).toBe(true);
  expect(press(true).result).toEqual([[3], [1, 2]]);

  await logIn('piotr', sent);
  expect(press().result).toEqual([[3], [1, 2]]);

  await logIn('anna', sent);
  expect(press().result).toBe(true);
  // The ids put away are "1,2" and the new ones "4", so the campaign counts as new.
  await logIn('anna', [{ type: 'cashback', content: slides(4) }]);
  expect(press().result).toEqual([[], [4]]);
});
