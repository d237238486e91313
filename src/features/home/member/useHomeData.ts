import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { loadConfig } from '../config/loadConfig';

const ASK_AGAIN = 10_000;

/**
 * Keeps what the whole wallet lives on: the configuration once, and at each visit the user, his balance and the
 * counters. What got lost is asked for again while the screen is in front.
 */
export function useHomeData() {
  const [isInFront, setIsInFront] = useState(false);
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

  useFocus(() => {
    const props = screenProps();
    props.getAvailableResources();
    void askForConfig();
    void props.getUser();
    props.checkNotifications();
    props.checkUnreadNotifications();
    props.checkUnreadEmails();
    setIsInFront(true);
    return () => setIsInFront(false);
  });

  const askForMissing = useEffectEvent(() => {
    const { status, availableResources, getUser, getAvailableResources } = screenProps();
    void askForConfig();
    if (status === '') void getUser();
    if (availableResources.loading) getAvailableResources();
  });
  const isComplete = hasConfig && !isMissing;
  useEffect(() => {
    if (!isInFront || isComplete) return;
    return clock.every(ASK_AGAIN, askForMissing);
  }, [isInFront, isComplete]);

  return { isInFront, hasConfig };
}
