import { useEffect, useState } from 'react';
import { Keyboard, LayoutAnimation, Platform } from 'react-native';
import { isMotionReduced } from '#/ui/motion';

/** Android's keyboard pushes up what stands at the bottom of the screen. True while it is there. */
export function useAndroidKeyboard(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const change = (isNowShown: boolean) => () => {
      if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setIsShown(isNowShown);
    };
    const listeners = [
      Keyboard.addListener('keyboardDidShow', change(true)),
      Keyboard.addListener('keyboardDidHide', change(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return isShown;
}
