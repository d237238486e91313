/*
 * Follows one phone through a social login, a restart and two ways of logging out, against a
 * single operator that lasts for the whole test. Requests pass through a wrapper that notes each
 * phone check, so the number of checks and their tokens show when the app has logged in anew. The
 * test plays the web view itself and keeps its cookies between pages, so the steps depend on their
 * order.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanup, render, screen } from '@testing-library/react-native';
import type { Hono } from 'hono';
import { createElement } from 'react';
import { App } from '#/app/App';
import { logOut } from '#/app/services/logOut';
import { activeRoute, navigate } from '#/app/services/navigation';
import { createOperator } from '../../../operator/createOperator';
import { phoneStage } from './phoneStage';

jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
const stage = phoneStage();

/** The app is closed and opened; the phone keeps what it has stored. */
async function restart() {
  cleanup();
  await jest.advanceTimersByTimeAsync(0);
  render(createElement(App));
  await stage.settle();
}

/** What the phone's web views have kept of the pages that they showed. */
let cookies = '';

/** Takes the web view to the provider's page, which leads on by itself when it knows who is there. */
async function openProvider(operator: Hono) {
  const page = screen.UNSAFE_getByType('WebView' as never).props;
  // A private view starts without the cookies of earlier pages.
  if (page.incognito) cookies = '';
  const ask = async (form?: string) => {
    const answer = await operator.request(page.source.uri, {
      method: form ? 'POST' : 'GET',
      headers: { Cookie: cookies, 'Content-Type': 'application/x-www-form-urlencoded' },
      body: form,
    });
    // Only the name and value go back, without attributes such as the path. An answer that sets no
    // cookie leaves the old one.
    cookies = answer.headers.get('Set-Cookie')?.split(';')[0] ?? cookies;
    const callback = answer.headers.get('Location');
    // Without a redirect the provider is still waiting for somebody to sign in.
    if (!callback) return false;
    const url = new URL(callback, page.source.uri).href;
    // Phones tell the same address several times.
    await act(async () =>
      [true, false, false].forEach((loading) => page.onNavigationStateChange({ url, loading })),
    );
    return true;
  };
  return { isLedOn: await ask(), signIn: (email: string) => ask(`email=${encodeURIComponent(email)}`) };
}

test('a phone lets a social user in again until they log out, and the next one meets a provider who knows nobody', async () => {
  const operator = createOperator();
  const checks: any[] = [];
  await stage.start(async (request) => {
    // A body can be read only once, so the check is read from a copy and the operator gets the
    // original.
    if (request.url.endsWith('/check-by-phone')) checks.push(await request.clone().json());
    return operator.fetch(request);
  });
  const sent = () => checks.map(({ socialite_data }) => socialite_data.access_token);
  await stage.press({ press: 'Germany' });
  await stage.press({ press: 'Google' });
  await stage.settle();
  const { isLedOn, signIn } = await openProvider(operator);
  expect(isLedOn).toBe(false);
  await signIn('lena.vogel@example.com');
  await stage.see('Market mood');
  expect(checks).toHaveLength(1);

  await restart();
  await stage.see('Market mood');
  expect(activeRoute().name).toBe('MemberHome');
  await act(async () => logOut());
  await stage.press({ press: 'Google' });
  // Nobody has filled in the provider's page this time, unlike at the first login.
  await stage.see('Market mood');
  // Each login has renewed the provider's token, which plain storage never holds.
  expect(new Set(sent()).size).toBe(3);
  const plain = JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
  expect(sent().filter((token) => plain.includes(token))).toEqual([]);

  await act(async () => navigate('MemberProfile'));
  await stage.press({ press: 'Log out' });
  await stage.see('Facebook');
  await restart();
  await stage.see('Facebook');
  // The count is still three, so the restart after logging out has sent no check.
  expect([activeRoute().name, checks.length]).toEqual(['NonMemberSocial', 3]);
  await stage.press({ press: 'Google' });
  await stage.settle();
  expect((await openProvider(operator)).isLedOn).toBe(false);
  expect(await stage.faults()).toEqual([]);
});
