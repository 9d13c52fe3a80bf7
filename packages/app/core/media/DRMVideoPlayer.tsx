/*
 * Puts an encrypted video and its controls on one stage. The player from `useDRMPlayer` drives the
 * slider state and the autoplay, and the control bar waits until it exists. The stage counts as
 * loading while the duration is NaN.
 */
import { DRMPlayerContainer } from './DRMPlayerContainer';
import type { MediaResource } from './mediaResource';
import { useAutoplay } from './useAutoplay';
import { useDRMPlayer } from './useDRMPlayer';
import { useSeekingSlider } from './useSeekingSlider';
import { VideoControlBar } from './VideoControlBar';
import { VideoStage } from './VideoStage';

interface DRMVideoPlayerProps {
  resource: MediaResource;
  autoplay: boolean;
  onClose: () => void;
}

export function DRMVideoPlayer({ resource, autoplay, onClose }: DRMVideoPlayerProps) {
  const { player, ref, failed } = useDRMPlayer(resource);
  const controls = useSeekingSlider(player);
  useAutoplay(player, autoplay);

  function close() {
    // `DRMVideoModal` keeps this component mounted after closing, so without the pause the video
    // could play on unseen.
    player?.pause();
    onClose();
  }

  return (
    <VideoStage loading={Number.isNaN(controls.duration)} failed={failed} onClose={close}>
      <DRMPlayerContainer type="video" ref={ref} />
      {player && <VideoControlBar {...controls} />}
    </VideoStage>
  );
}
