import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

interface MediaPlayback {
  /** Id of the sound or film that plays; false while none does. */
  playingResource: string | false;
  playResource: (id: string) => void;
  pauseResource: () => void;
}

const MediaPlaybackContext = createContext<Partial<MediaPlayback>>({});

/** At most one sound or film plays at a time: a player stops as soon as another resource is the playing one. */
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
