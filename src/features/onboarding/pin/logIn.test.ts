import { newForm } from '#/app/services/changes';
import { navigate } from '#/app/services/navigation';
import { answerAll } from '#/test/answers';
import { createPin, logIn } from './logIn';

jest.mock('#/app/services/navigation', () => ({ navigate: jest.fn() }));

const given = { uuid: 'terms', required: 1, value: 1 };
const missing = { uuid: 'privacy', required: 1, value: 0 };

test.each([
  ['a list', [given, missing], [given, missing]],
  ['an object with a null', { 1: given, 3: missing, 4: null }, [given, missing]],
  ['given ones with a null', [given, null], undefined],
  ['a text', 'none', undefined],
  ['null', null, undefined],
])('consents that come as %s keep nobody from logging in', async (_form, agreements, asked) => {
  answerAll(200, JSON.stringify({ status: 'ok', data: { token: 'secret', agreements } }));
  expect(await logIn({ pin: '1234', isHere: () => true })).toBe('left');
  expect(jest.mocked(navigate).mock.lastCall).toEqual(
    asked ? ['MemberAgreements', { agreements: asked }] : ['MemberHome'],
  );
});

test('an account has its PIN only where the service says "ok"', async () => {
  const create = () => createPin(newForm(), { pin: '0852', isHere: () => true });
  answerAll(200, '{"status":"failed"}');
  expect(await create()).toBe('left');
  expect(jest.mocked(navigate).mock.lastCall).toEqual(['NonMemberPhone', { isLogin: true }]);
  answerAll(200, '{"status":"ok"}');
  expect(await create()).toBeUndefined();
});
