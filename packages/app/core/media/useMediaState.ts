import { useEffect, useReducer } from 'react';

const telling = ['play', 'playing', 'pause', 'ended', 'timeupdate', 'seeking', 'durationchange', 'emptied'];

/** The playback state of a media element. Rerenders on its events, so it also follows changes by the browser or the phone. */
export function useMediaState(media: HTMLMediaElement | null) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    if (!media) return;
    for (const event of telling) media.addEventListener(event, redraw);
    redraw();
    return () => {
      for (const event of telling) media.removeEventListener(event, redraw);
    };
  }, [media]);

  return {
    playing: media !== null && !media.paused && !media.ended,
    currentTime: media?.currentTime ?? 0,
    /** `NaN` until the metadata has loaded. */
    duration: media?.duration ?? Number.NaN,
  };
}
