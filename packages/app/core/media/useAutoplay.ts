import { useEffect } from 'react';
import { playMedia } from './playMedia';

/** Plays the media while `autoplay` is true, such as while its modal is open, and pauses it otherwise. */
export function useAutoplay(player: HTMLMediaElement | null, autoplay: boolean) {
  useEffect(() => {
    if (autoplay) playMedia(player);
    else player?.pause();
  }, [player, autoplay]);
}
