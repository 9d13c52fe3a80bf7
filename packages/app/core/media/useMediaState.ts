import { useEffect, useReducer } from 'react';

const stateEvents = ['play', 'playing', 'pause', 'ended', 'timeupdate', 'seeking', 'durationchange', 'emptied'];

/** The playback state of a media element. Rerenders on its events, so it also follows changes by the browser or the phone. */
export function useMediaState(media: HTMLMediaElement | null) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    if (!media) return;
    for (const event of stateEvents) media.addEventListener(event, rerender);
    rerender();
    return () => {
      for (const event of stateEvents) media.removeEventListener(event, rerender);
    };
  }, [media]);

  return {
    playing: media !== null && !media.paused && !media.ended,
    currentTime: media?.currentTime ?? 0,
    /** `NaN` until the metadata has loaded. */
    duration: media?.duration ?? Number.NaN,
  };
}
