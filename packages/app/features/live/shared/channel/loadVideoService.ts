import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import type { VideoService } from './VideoService';

/** Loads the video SDK, which is larger than the whole first load, only when a live screen opens. */
export async function loadVideoService(): Promise<VideoService> {
  const { liveVideo } = EnvironmentConfig.standIns;
  const loaded = await (liveVideo ? import(/* @vite-ignore */ liveVideo) : import('./agoraService'));
  return loaded.default;
}
