import { useContext, useEffect, useEffectEvent } from 'react';
import { onChange } from './changes';
import { ScreenContext } from './navigation';

/**
 * Loads anew what a change may have made old, wherever that was made: at once while its screen is in front, else
 * when that comes to the front again. What others change too is loaded anew at each return.
 */
export function useNews(reload: () => void, isByOthers = false): void {
  const navigation = useContext(ScreenContext)?.navigation;
  const latest = useEffectEvent(reload);
  const isOldOnReturn = useEffectEvent(() => isByOthers);
  useEffect(() => {
    let isDue = false;
    const look = () => {
      if (!isDue || navigation?.isFocused() === false) return;
      isDue = false;
      latest();
    };
    const stop = onChange(() => {
      isDue = true;
      look();
    });
    const blur = navigation?.addListener('willBlur', () => {
      isDue ||= isOldOnReturn();
    });
    const focus = navigation?.addListener('willFocus', look);
    return () => {
      stop();
      blur?.remove();
      focus?.remove();
    };
  }, [navigation]);
}
