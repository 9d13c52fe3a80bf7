import { useState } from 'react';
import { playMedia } from './playMedia';
import { useMediaState } from './useMediaState';

/** In seconds. */
const skip = 10;

/** Controls an encrypted audio or video: the props for `MediaSeekSlider` or `VideoControlBar`. */
export function useSeekingSlider(player: HTMLMediaElement | null) {
  const { playing, currentTime, duration } = useMediaState(player);
  const [seekTarget, setSeekTarget] = useState<number>();

  function seek(seconds: number) {
    if (player) player.currentTime = seconds;
  }

  return {
    isPlaying: playing,
    duration,
    sliderValue: seekTarget ?? currentTime,
    onChange: (_: unknown, value: number) => setSeekTarget(value),
    onChangeCommitted(_: unknown, value: number) {
      seek(value);
      setSeekTarget(undefined);
    },
    onPlay: () => playMedia(player),
    onPause: () => player?.pause(),
    // The element itself clamps the time to the stream.
    onRewind: () => seek(currentTime - skip),
    onForward: () => seek(currentTime + skip),
  };
}
