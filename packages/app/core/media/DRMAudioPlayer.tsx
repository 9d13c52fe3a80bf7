/*
 * Joins three hooks around one player: the first creates it from the resource, and the others
 * drive the slider and the autoplay. The container is rendered even without a player, since its
 * ref has to have an element; the slider waits for the player.
 */
import { DRMPlayerContainer } from './DRMPlayerContainer';
import { MediaSeekSlider } from './MediaSeekSlider';
import type { MediaResource } from './mediaResource';
import { useAutoplay } from './useAutoplay';
import { useDRMPlayer } from './useDRMPlayer';
import { useSeekingSlider } from './useSeekingSlider';

interface DRMAudioPlayerProps {
  resource: MediaResource;
  autoplay: boolean;
}

/** Audio player for encrypted files. */
export function DRMAudioPlayer({ resource, autoplay }: DRMAudioPlayerProps) {
  const { player, ref } = useDRMPlayer(resource);
  const controls = useSeekingSlider(player);
  useAutoplay(player, autoplay);

  return (
    <>
      <DRMPlayerContainer ref={ref} />
      {player && <MediaSeekSlider {...controls} />}
    </>
  );
}
