import type { RefObject } from 'react';
import { GachaAnimationVideo, type GachaVideoHandle } from './GachaAnimationVideo';

/** The gacha's four videos; the answer to a draw names the one to play. */
export function GachaAnimationVideos({
  videoFullscreenRefs,
}: {
  videoFullscreenRefs: readonly RefObject<GachaVideoHandle | null>[];
}) {
  return videoFullscreenRefs.map((ref, index) => <GachaAnimationVideo key={index} ref={ref} />);
}
