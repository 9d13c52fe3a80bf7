/*
 * Makes one audio element for each `uri` and returns the functions that steer it, with `playing`
 * read from the element itself.
 */
import { useEffect, useState } from 'react';
import { playMedia } from './playMedia';
import { useMediaState } from './useMediaState';

/** A sound without controls of its own. It stops when its component goes away. */
export function useAudioElement({ uri }: { uri: string }) {
  const [audio, setAudio] = useState<HTMLAudioElement | null>(null);
  const { playing } = useMediaState(audio);

  // When `uri` changes, the cleanup pauses the old element before a new one is made. Without a
  // `uri` there is no element, and the functions below do nothing.
  useEffect(() => {
    if (!uri) return;
    const element = new Audio(uri);
    setAudio(element);
    return () => {
      element.pause();
      setAudio(null);
    };
  }, [uri]);

  const play = () => playMedia(audio);
  const pause = () => audio?.pause();
  return {
    playing,
    play,
    pause,
    stop() {
      pause();
      if (audio) audio.currentTime = 0;
    },
    togglePlay: () => (playing ? pause() : play()),
  };
}
