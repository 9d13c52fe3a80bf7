import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import type { VideoService } from './VideoService';

/** The code behind live video weighs more than a whole start: it comes when a live screen opens, not with the screen's own. */
export async function loadVideoService(): Promise<VideoService> {
  const { liveVideo } = EnvironmentConfig.standIns;
  const loaded = await (liveVideo ? import(/* @vite-ignore */ liveVideo) : import('./agoraService'));
  return loaded.default;
}
