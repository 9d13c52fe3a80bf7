import { useEffect, useEffectEvent } from 'react';
import { useActiveScreen } from '../router/useActiveScreen';

/** Stops what plays as soon as the fan leaves. The screen itself goes only when the next one can be drawn. */
export function usePauseOnLeave(...players: (HTMLMediaElement | null)[]) {
  const { isActive } = useActiveScreen();
  const stop = useEffectEvent(() => {
    for (const player of players) player?.pause();
  });
  useEffect(() => {
    if (!isActive) stop();
  }, [isActive]);
}
