import { useRef, useState } from 'react';
import { useActiveScreen } from '../router/useActiveScreen';
import { useMediaPlayback } from './MediaPlaybackProvider';

/** In seconds. */
const skip = 10;

/**
 * State and controls of a player for an unencrypted file. Starting it stops all other such players. Pass the result to
 * `PlainMedia`, which renders the element.
 */
export function usePlainMediaPlayer(uri: string) {
  const { playingResource, playResource, pauseResource } = useMediaPlayback();
  const { isActive } = useActiveScreen();
  const player = useRef<HTMLMediaElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const [duration, setDuration] = useState(Number.NaN);
  const [progress, setProgress] = useState(0);
  const [seekTarget, setSeekTarget] = useState<number>();
  const [isUriUnavailable, setIsUriUnavailable] = useState(false);

  function seek(seconds: number) {
    setProgress(seconds);
    if (player.current) player.current.currentTime = seconds;
  }

  function pause() {
    setIsPlaying(false);
    // Only if it is ours: players also call this when they mount or their file is missing, while another one plays.
    if (playingResource === uri) pauseResource?.();
  }

  return {
    player,
    playing: isPlaying && playingResource === uri && isActive,
    duration,
    isUriUnavailable,
    /** Follows the finger while it drags, else the media. */
    sliderValue: seekTarget ?? progress,

    handleDuration: setDuration,
    handleProgress: ({ playedSeconds }: { playedSeconds: number }) => setProgress(playedSeconds),
    handleError() {
      setIsUriUnavailable(true);
      pause();
    },

    play() {
      // Perhaps only the network was away.
      if (player.current?.error) {
        setIsUriUnavailable(false);
        player.current.load();
      }
      setIsPlaying(true);
      playResource?.(uri);
    },
    pause,
    change: (_: unknown, value: number) => setSeekTarget(value),
    commitChange(_: unknown, value: number) {
      setSeekTarget(undefined);
      seek(value);
    },
    rewind() {
      if (player.current) seek(Math.max(player.current.currentTime - skip, 0));
    },
    forward() {
      const media = player.current;
      // Unknown until the metadata has loaded.
      if (media?.duration) seek(Math.min(media.currentTime + skip, media.duration));
    },
    end() {
      seek(0);
      pause();
    },
  };
}

export type PlainMediaPlayer = ReturnType<typeof usePlainMediaPlayer>;
