/*
 * Keeps one audio element per `uri` in state, so that the playback state and the pause on leaving
 * follow a replacement. The element is created in an effect: before that, or with an empty `uri`,
 * the controls do nothing.
 */
import { useEffect, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from '../messages/useMessage';
import { createSound } from './createSound';
import { useMediaState } from './useMediaState';
import { usePauseOnLeave } from './usePauseOnLeave';

/** Plays a sound without any UI of its own. It stops when the component unmounts. */
export function useAudioElement({ uri }: { uri: string }) {
  const [audio, setAudio] = useState<HTMLAudioElement | null>(null);
  const { playing } = useMediaState(audio);
  usePauseOnLeave(audio);
  const { t } = useTranslator();
  const { showError } = useMessage();

  useEffect(() => {
    if (!uri) return;
    const element = createSound(uri);
    setAudio(element);
    return () => {
      // Dropping the reference wouldn't silence an element that is playing.
      element.pause();
      setAudio(null);
    };
  }, [uri]);

  function play() {
    if (audio?.error) audio.load(); // perhaps only the network was away
    // Other rejections stay silent, such as the `AbortError` when `pause` interrupts a pending
    // start.
    audio?.play().catch((error: DOMException) => {
      if (error.name === 'NotSupportedError') showError(t('theoPlayerError'));
    });
  }
  const pause = () => audio?.pause();
  return {
    playing,
    play,
    pause,
    stop() {
      pause();
      // Pausing alone keeps the position.
      if (audio) audio.currentTime = 0;
    },
    togglePlay: () => (playing ? pause() : play()),
  };
}
