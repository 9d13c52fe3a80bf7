import { useEffect, useRef } from 'react';
import { useActiveScreen } from '~/core/router/useActiveScreen';

/** A film from the file storage, with the browser's own controls. */
export function PostVideo({ uri }: { uri: string }) {
  const { isActive } = useActiveScreen();
  const film = useRef<HTMLVideoElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it stops at once, although the next page may take a while
  useEffect(() => {
    const player = film.current;
    return () => player?.pause();
  }, [isActive]);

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
