import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { screenProps } from '#/app/services/screenProps';
import { loadConfig } from '../config/loadConfig';

const LOOK_AGAIN = 10_000;

/**
 * Keeps what the whole wallet lives on: the configuration once, and at each visit the user, his balance and the
 * counters. While the screen is in front it looks again: what got lost comes then, and so does money from others,
 * also where no push can tell of it. Tells whether the configuration is there.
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
        const { appState, status, getUser, getAvailableResources, checkUnreadNotifications } = screenProps();
        if (appState !== 'active') return;
        void askForConfig();
        // He may have been verified meanwhile.
        if (status === '' || status === 'active') void getUser();
        getAvailableResources();
        checkUnreadNotifications();
      }),
    [hasConfig],
  );

  return hasConfig;
}
