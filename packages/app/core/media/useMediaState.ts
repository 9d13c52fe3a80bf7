import { useEffect, useReducer } from 'react';

const telling = ['play', 'playing', 'pause', 'ended', 'timeupdate', 'seeking', 'durationchange', 'emptied'];

/** What a media element does now. Draws again as it changes, whoever changed it. */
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
    /** No number until the media has told it. */
    duration: media?.duration ?? Number.NaN,
  };
}
