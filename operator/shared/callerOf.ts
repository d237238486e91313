import type { Hono } from 'hono';

export const KEY = 'stand-in:stand-in-secret';

/** For tests: asks an operator as the app does, signed by its key or by who has logged in. */
export function callerOf(operator: Hono) {
  const post = async (path: string, body: object = {}, signature = KEY, headers: object = {}) => {
    const response = await operator.request(path, {
      method: 'POST',
      headers: { Authorization: `Basic ${btoa(signature)}`, 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
    });
    return { status: response.status, body: await response.json() };
  };
  /** Gives what signs the user's requests from then on. */
  const logIn = async (mobilePhone: string) => {
    const { data } = (await post('/laravel-wallet/api/users/demo-login', { mobilePhone })).body;
    return `${data.uuid}:${data.token}`;
  };
  /** Signs in on a provider's page, and gives what that tells the app. */
  const atProvider = async (provider: string, email: string) => {
    const { headers } = await operator.request(`/laravel-wallet/api/auth/socialite/${provider}/redirect`, {
      method: 'POST',
      body: `email=${encodeURIComponent(email)}`,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    });
    return JSON.parse(Buffer.from(headers.get('Location')!.split('data=')[1], 'base64').toString());
  };
  /** Logs in by a social account, and gives what signs the user's requests from then on. */
  const logInThrough = async (provider: string, email: string) => {
    const told = await atProvider(provider, email);
    const { data } = (await post('/laravel-wallet/api/auth/socialite/check-by-phone', told)).body;
    return `${data.uuid}:${data.token}`;
  };
  return { post, logIn, atProvider, logInThrough };
}
