/*
 * Checks where each kind of answer about a number leads, or that it leads nowhere. For the message
 * screen the expected text is its `status` param, for the others the name of the route, so one
 * column serves both.
 */
import { accountRoute } from './accountRoute';

/**
 * The token must not be empty: without one the status of the device isn't looked at.
 */
const device = (status: string) => ({ user_device: { token: 'device', status } });

test.each([
  ['a new number', 200, { data: { status: 'registration' } }, 'NonMemberCodeEnter'],
  ['a known user', 200, { data: { status: 'active' } }, 'NonMemberPinEnter'],
  ['a verified user', 200, { data: { status: 'verified', second_status: 'any' } }, 'NonMemberPinEnter'],
  ['a removed account', 200, { data: { status: 'disabled', second_status: '' } }, 'inactive'],
  [
    'a PIN in reset',
    200,
    { data: { status: 'inactive', second_status: 'inProcessResettingPin' } },
    'inProcessResettingPin',
  ],
  ['a failed reset', 200, { data: { status: 'inactive', second_status: 'failed' } }, 'failedResetPin'],
  ['a refused device', 400, { code: 1061 }, 'blackList'],
  ['a device refused for good', 400, { code: 1119, data: device('registration') }, 'blackList'],
  ['an unknown device', 400, { code: 1029, data: device('registration') }, 'blocked'],
  ['a disabled device', 400, { code: 1, data: device('disabled') }, 'blackList'],
  ['a known device', 400, { code: 1029, data: device('active') }, undefined],
  ['a refusal without a device', 400, { code: 1029, data: null }, undefined],
  ['a failing server', 500, { code: 1061 }, undefined],
])('%s', (_case, status, data, expected) => {
  // The cast lets a case give only the fields that the function reads.
  const route = accountRoute({ status, data } as any);
  expect(route?.name === 'NonMemberTokenStatus' ? route.params?.status : route?.name).toBe(expected);
});
