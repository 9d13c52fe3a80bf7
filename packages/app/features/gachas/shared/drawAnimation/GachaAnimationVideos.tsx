import type { RefObject } from 'react';
import { GachaAnimationVideo, type GachaVideoHandle } from './GachaAnimationVideo';

/** The four films that a gacha can answer a draw with. */
export function GachaAnimationVideos({
  videoFullscreenRefs,
}: {
  videoFullscreenRefs: readonly RefObject<GachaVideoHandle | null>[];
}) {
  return videoFullscreenRefs.map((ref, index) => <GachaAnimationVideo key={index} ref={ref} />);
}
