import { useEffect } from 'react';
import { playMedia } from './playMedia';

/** A player plays while its modal is open. A hidden one is loaded and stands still. */
export function useAutoplay(player: HTMLMediaElement | null, autoplay: boolean) {
  useEffect(() => {
    if (autoplay) playMedia(player);
    else player?.pause();
  }, [player, autoplay]);
}
