import { useEffect, useId, useRef } from 'react';
import { useMediaPlayback } from '~/core/media/MediaPlaybackProvider';
import { useActiveScreen } from '~/core/router/useActiveScreen';

/** A video from the file storage, with the browser's own controls. Pauses when another starts, and when the fan leaves. */
export function PostVideo({ uri }: { uri: string }) {
  // Two posts may show the same video.
  const id = useId();
  const { playingResource, playResource } = useMediaPlayback();
  const { isActive, isStillActive } = useActiveScreen();
  const video = useRef<HTMLVideoElement>(null);

  const mayPlay = playingResource === id && isActive;
  useEffect(() => {
    if (!mayPlay) return;
    const player = video.current;
    return () => player?.pause();
  }, [mayPlay]);

  return (
    // biome-ignore lint/a11y/useMediaCaption: artists upload videos without subtitles
    <video
      ref={video}
      controls
      playsInline
      preload="metadata"
      onPlay={({ currentTarget }) => (isStillActive() ? playResource?.(id) : currentTarget.pause())}
      style={{ position: 'relative', display: 'block', width: '100%', background: 'black', outlineOffset: -2 }}
    >
      {/* The start time makes the video show its first frame; otherwise the Android shell shows a grey placeholder. */}
      <source src={`${uri}#t=0.001`} type="video/mp4" />
    </video>
  );
}
