import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

interface MediaPlayback {
  /** Id of the audio or video that is playing; false if none is. */
  playingResource: string | false;
  playResource: (id: string) => void;
  pauseResource: () => void;
}

const MediaPlaybackContext = createContext<Partial<MediaPlayback>>({});

/** Holds which audio or video is playing. A player that uses this context stops as soon as another one starts. */
export function MediaPlaybackProvider({ children }: { children: ReactNode }) {
  const [playingResource, setPlayingResource] = useState<string | false>(false);
  const playback = useMemo(
    () => ({
      playingResource,
      playResource: (id: string) => setPlayingResource(id || false),
      pauseResource: () => setPlayingResource(false),
    }),
    [playingResource],
  );
  return <MediaPlaybackContext value={playback}>{children}</MediaPlaybackContext>;
}

export const useMediaPlayback = () => useContext(MediaPlaybackContext);
