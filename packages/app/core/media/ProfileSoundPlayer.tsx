import { useEffect, useRef, useState } from 'react';
import { useAccessToken } from '../auth/getAccessToken';
import { captureError } from '../reports/captureError';
import { createDRMPlayer } from './createDRMPlayer';
import { createSound } from './createSound';
import { DRMPlayerContainer } from './DRMPlayerContainer';
import { isEncrypted, type MediaResource } from './mediaResource';
import { SoundTrackMenu } from './SoundTrackMenu';

interface ProfileSoundTrack {
  label: string;
  resource: MediaResource;
}

function createTrack({ uri, dashUri, hlsUri, ...rest }: MediaResource, container: HTMLElement) {
  if (isEncrypted(rest)) {
    const source = { dashUri: dashUri ?? '', hlsUri: hlsUri ?? '' };
    return createDRMPlayer(container, source, (error) => captureError(error, 'getDRMPlayer'));
  }
  const media = createSound(uri ?? '');
  return { media, destroy: () => media.pause() };
}

/** A button and menu to play the sounds of a profile's wallpaper and avatar. Guests don't get the encrypted ones. */
export function ProfileSoundPlayer({ resources }: { resources: ProfileSoundTrack[] }) {
  const { accessToken } = useAccessToken();
  const container = useRef<HTMLDivElement>(null);
  const [media, setMedia] = useState<HTMLMediaElement[]>([]);
  const playable = resources.filter(({ resource }) => accessToken !== null || !isEncrypted(resource));
  // The header rerenders often, each time with a new array; the music must stop only when the files have changed.
  const files = JSON.stringify(playable.map(({ resource }) => resource));

  useEffect(() => {
    const element = container.current;
    if (!element) return;
    const created = (JSON.parse(files) as MediaResource[]).map((resource) => createTrack(resource, element));
    setMedia(created.map((track) => track.media));
    return () => {
      for (const { destroy } of created) destroy();
    };
  }, [files]);

  const players = playable.flatMap(({ label }, index) => (media[index] ? [{ label, player: media[index] }] : []));
  return (
    <>
      <DRMPlayerContainer ref={container} />
      <SoundTrackMenu players={players} />
    </>
  );
}
