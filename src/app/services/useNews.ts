import { useContext, useEffect, useEffectEvent } from 'react';
import { onChange } from './changes';
import { ScreenContext } from './navigation';

/**
 * Loads anew what a change may have made old, wherever that was made: at once while its screen is in front, else
 * when that comes to the front again.
 */
export function useNews(reload: () => void): void {
  const navigation = useContext(ScreenContext)?.navigation;
  const latest = useEffectEvent(reload);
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
    const focus = navigation?.addListener('willFocus', look);
    return () => {
      stop();
      focus?.remove();
    };
  }, [navigation]);
}
