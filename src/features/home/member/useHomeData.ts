import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { type ScreenProps, screenProps, useScreenProps } from '#/app/services/screenProps';
import { PushNotifications } from '#/platform/outside/push';
import { loadConfig } from '../config/loadConfig';

const LOOK_AGAIN = 10_000;

const isWalletMissing = ({ status, loginMode, availableResources }: ScreenProps) =>
  status === '' || (loginMode !== 'social' && availableResources.loading);

/** Whether the user or his balance has never come, though it was asked for. */
export const useHasHomeFailed = () =>
  useScreenProps((props) => props.hasWalletFailed && isWalletMissing(props));

/**
 * Keeps what the whole wallet lives on: the configuration once, and at each visit the user, his balance and the
 * counters. What got lost is asked for again while the screen is in front. Money from others is told by a push;
 * where none can arrive, the screen looks by itself. Tells whether the configuration is there.
 */
export function useHomeData(): boolean {
  const [hasConfig, setHasConfig] = useState(false);
  const isMissing = useScreenProps(isWalletMissing);
  const isAskingConfig = useRef(false);

  const askForConfig = async () => {
    if (isAskingConfig.current || hasConfig) return;
    isAskingConfig.current = true;
    if (await loadConfig()) setHasConfig(true);
    isAskingConfig.current = false;
  };

  // Sending takes longer than drawing: the screen shows first.
  useFocus(() =>
    clock.after(0, () => {
      const props = screenProps();
      props.getAvailableResources();
      void askForConfig();
      void props.getUser();
      props.checkNotifications();
      props.checkUnreadNotifications();
      props.checkUnreadEmails();
    }),
  );

  useFocus(() => {
    const { reachApp } = PushNotifications;
    if (hasConfig && !isMissing && reachApp) return;
    return clock.every(LOOK_AGAIN, () => {
      const props = screenProps();
      if (props.appState !== 'active') return;
      void askForConfig();
      // Somebody who isn't verified yet may have been meanwhile.
      if (props.status === '' || (props.status === 'active' && !reachApp)) void props.getUser();
      if (props.availableResources.loading || !reachApp) props.getAvailableResources();
      if (reachApp) return;
      props.checkUnreadNotifications();
      props.checkUnreadEmails();
    });
  }, [hasConfig, isMissing]);

  return hasConfig;
}
