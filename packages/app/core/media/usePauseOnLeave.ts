import { useEffect, useEffectEvent } from 'react';
import { useOnScreen } from '../router/useOnScreen';

/** Stops what plays as soon as the fan leaves. The screen itself goes only when the next one can be drawn. */
export function usePauseOnLeave(...players: (HTMLMediaElement | null)[]) {
  const { onScreen } = useOnScreen();
  const stop = useEffectEvent(() => {
    for (const player of players) player?.pause();
  });
  useEffect(() => {
    if (!onScreen) stop();
  }, [onScreen]);
}
