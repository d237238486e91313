import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanup, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { App } from '#/app/App';
import { activeRoute, navigate } from '#/app/services/navigation';
import { createOperator } from '../../../operator/createOperator';
import { callerOf } from '../../../operator/shared/callerOf';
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

test('a phone lets a social user in again at the next start, until he logs out', async () => {
  const operator = createOperator();
  const checks: Request[] = [];
  await stage.start(async (request) => {
    if (request.url.endsWith('/check-by-phone')) checks.push(request);
    return operator.fetch(request);
  });
  await stage.press({ press: 'Germany' });
  await stage.press({ press: 'Google' });
  await stage.settle();

  const told = await callerOf(operator).atProvider('google', 'lena.vogel@example.com');
  const page = screen.UNSAFE_getByType('WebView' as never).props;
  const url = page.source.uri.replace('google/redirect', `tmp?data=${btoa(JSON.stringify(told))}`);
  // Phones tell the same address several times.
  await act(async () =>
    [true, false, false].forEach((loading) => page.onNavigationStateChange({ url, loading })),
  );
  await stage.see('Market mood');
  expect(checks).toHaveLength(1);
  const plain = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  expect(JSON.stringify(plain)).not.toContain(told.socialite_data.access_token);

  await restart();
  await stage.see('Market mood');
  expect([activeRoute().name, checks.length]).toEqual(['MemberHome', 2]);

  await act(async () => navigate('MemberProfile'));
  await stage.press({ press: 'Log out' });
  await stage.see('Facebook');
  await restart();
  await stage.see('Facebook');
  expect([activeRoute().name, checks.length]).toEqual(['NonMemberSocial', 2]);
  expect(await stage.faults()).toEqual([]);
});
