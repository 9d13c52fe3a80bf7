import { useEffect, useEffectEvent } from 'react';
import { useActiveScreen } from '../router/useActiveScreen';

/** Pauses the players as soon as the fan navigates away: the screen stays mounted at least until the next one can render. */
export function usePauseOnLeave(...players: (HTMLMediaElement | null)[]) {
  const { isActive } = useActiveScreen();
  const stop = useEffectEvent(() => {
    for (const player of players) player?.pause();
  });
  useEffect(() => {
    if (!isActive) stop();
  }, [isActive]);
}
