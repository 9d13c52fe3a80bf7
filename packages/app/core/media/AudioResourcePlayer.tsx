import { DRMAudioPlayer } from './DRMAudioPlayer';
import { isEncrypted, type MediaResource } from './mediaResource';
import { SoundPlayer } from './SoundPlayer';

interface AudioResourcePlayerProps {
  resource: MediaResource;
  /** Plays while true, and stops when it turns false. */
  autoplay: boolean;
}

/** Audio player for any file, encrypted or not. */
export const AudioResourcePlayer = ({ resource, autoplay }: AudioResourcePlayerProps) =>
  isEncrypted(resource) ? (
    <DRMAudioPlayer resource={resource} autoplay={autoplay} />
  ) : (
    <SoundPlayer key={resource.uri} uri={resource.uri ?? ''} autoplay={autoplay} />
  );
