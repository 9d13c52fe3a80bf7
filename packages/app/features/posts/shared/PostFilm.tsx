import { useEffect, useRef } from 'react';
import { useOnScreen } from '~/core/router/useOnScreen';

/** A film from the file storage, with the browser's own controls. */
export function PostFilm({ uri }: { uri: string }) {
  const { onScreen } = useOnScreen();
  const film = useRef<HTMLVideoElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it stops at once, although the next page may take a while
  useEffect(() => {
    const player = film.current;
    return () => player?.pause();
  }, [onScreen]);

  return (
    // biome-ignore lint/a11y/useMediaCaption: artists upload films without subtitles
    <video
      ref={film}
      controls
      playsInline
      preload="metadata"
      style={{ position: 'relative', display: 'block', width: '100%', background: 'black', outlineOffset: -2 }}
    >
      {/* Begun by a hair, the film shows its own picture where the Android shell would lay a grey one over it. */}
      <source src={`${uri}#t=0.001`} type="video/mp4" />
    </video>
  );
}
