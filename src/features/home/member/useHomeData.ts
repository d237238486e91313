import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { type ScreenProps, screenProps, useScreenProps } from '#/app/services/screenProps';
import { loadConfig } from '../config/loadConfig';

const LOOK_AGAIN = 10_000;

const isWalletMissing = ({ status, loginMode, availableResources }: ScreenProps) =>
  status === '' || (loginMode !== 'social' && availableResources.loading);

/** Whether the user's record or balance has never come, though it was asked for. */
export const useHasHomeFailed = () =>
  useScreenProps((props) => props.hasWalletFailed && isWalletMissing(props));

/**
 * Keeps what the whole wallet lives on: the configuration once, and at each visit the user, the balance and the
 * counters. While it is in front it looks by itself, so that money from others shows and what got lost still comes.
 * Tells whether the configuration is there.
 */
export function useHomeData(): boolean {
  const [hasConfig, setHasConfig] = useState(false);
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

  useFocus(
    () =>
      clock.every(LOOK_AGAIN, () => {
        const props = screenProps();
        if (props.appState !== 'active') return;
        void askForConfig();
        // Somebody who isn't verified yet may have been meanwhile.
        if (props.status === '' || props.status === 'active') void props.getUser();
        props.getAvailableResources();
        props.checkUnreadNotifications();
        props.checkUnreadEmails();
      }),
    [hasConfig],
  );

  return hasConfig;
}
