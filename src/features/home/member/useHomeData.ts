import { useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { loadConfig } from '../config/loadConfig';

const ASK_AGAIN = 10_000;

/**
 * Keeps what the whole wallet lives on: the configuration once, and at each visit the user, his balance and the
 * counters. What got lost is asked for again while the screen is in front. Tells whether the configuration is there.
 */
export function useHomeData(): boolean {
  const [hasConfig, setHasConfig] = useState(false);
  const isMissing = useScreenProps(
    ({ status, loginMode, availableResources }) =>
      status === '' || (loginMode !== 'social' && availableResources.loading),
  );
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
    if (hasConfig && !isMissing) return;
    return clock.every(ASK_AGAIN, () => {
      const { status, availableResources, getUser, getAvailableResources } = screenProps();
      void askForConfig();
      if (status === '') void getUser();
      if (availableResources.loading) getAvailableResources();
    });
  }, [hasConfig, isMissing]);

  return hasConfig;
}
