import { useCallback, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { currentLocale } from '#/i18n';
import { onChange } from './changes';
import { clock } from './clock';
import { ScreenContext } from './navigation';

/**
 * Who changes what is shown. The user: then it is loaded anew after each change of theirs. What others change too, the
 * operator's people or the passing of time, also is at each return to it, and a catalogue, which nobody changes, only
 * in another language.
 */
export type ChangedBy = 'nobody' | 'user' | 'others';

const TRY_AGAIN = 10_000;

/**
 * Loads anew what may have become old, wherever it was changed: at once while its screen is in front, else when that
 * comes to the front again. `load` tells whether it has come. What hasn't stays old, and is asked for again at the
 * next change or return, and every few seconds until then; what has failed otherwise (`isFailed`), at the next return.
 * Who knows of something else that makes it old calls what this gives.
 */
export function useNews(
  load: () => Promise<boolean>,
  changedBy: ChangedBy = 'user',
  isFailed = false,
): () => void {
  const navigation = useContext(ScreenContext)?.navigation;
  const latest = useEffectEvent(load);
  const hasFailed = useEffectEvent(() => isFailed);
  const expire = useRef(() => {});
  useEffect(() => {
    let isOld = false;
    let turn = 0;
    let language = currentLocale();
    let cancelNext = () => {};
    const isInFront = () => navigation?.isFocused() !== false;
    const look = async () => {
      if (!isOld || !isInFront()) return;
      cancelNext();
      isOld = false;
      const own = ++turn;
      if ((await latest()) || own !== turn) return;
      isOld = true;
      cancelNext = clock.after(TRY_AGAIN, look);
    };
    const leave = () => {
      isOld ||= changedBy === 'others' && !isInFront();
    };
    expire.current = () => {
      isOld = true;
      void look();
    };
    const ends = [
      onChange(() => {
        const isTranslated = language !== currentLocale();
        language = currentLocale();
        if (isTranslated || changedBy !== 'nobody') expire.current();
      }),
      // It may have been opened behind another screen.
      clock.after(0, leave),
      navigation?.addListener('willBlur', leave).remove,
      navigation?.addListener('willFocus', () => {
        isOld ||= hasFailed();
        void look();
      }).remove,
    ];
    return () => {
      turn++;
      cancelNext();
      for (const end of ends) end?.();
    };
  }, [navigation, changedBy]);
  return useCallback(() => expire.current(), []);
}
