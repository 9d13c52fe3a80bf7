import { useEffect, useEffectEvent, useRef } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useActiveScreen } from '../router/useActiveScreen';
import { useMediaPlayback } from './MediaPlaybackProvider';

interface EmbeddedVideoProps {
  /** At the video-sharing service. */
  videoId: string;
  title: string;
}

/** A video of the video-sharing service, in its own player (an iframe). Pauses when another starts, and when the fan leaves. */
export function EmbeddedVideo({ videoId, title }: EmbeddedVideoProps) {
  const { playingResource, playResource } = useMediaPlayback();
  const { isActive } = useActiveScreen();
  const frame = useRef<HTMLIFrameElement>(null);
  const { videoPlayerUrl } = EnvironmentConfig;
  const address = new URL(videoPlayerUrl + encodeURIComponent(videoId), window.location.href);

  const listen = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && data?.type === 'play') playResource?.(videoId);
  });
  useEffect(() => {
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const mayPlay = playingResource === videoId && isActive;
  useEffect(() => {
    if (!mayPlay) return;
    const player = frame.current?.contentWindow;
    return () => player?.postMessage({ type: 'pause' }, address.origin);
  }, [mayPlay, address.origin]);

  // Without the player's address, the iframe would load the application itself.
  if (!videoPlayerUrl) return null;
  return (
    <iframe
      ref={frame}
      src={address.href}
      title={title}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      style={{ display: 'block', width: '100%', border: 0 }}
    />
  );
}
