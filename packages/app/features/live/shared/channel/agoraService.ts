import AgoraRTC from 'agora-rtc-sdk-ng/min';
import type { VideoClient, VideoService } from './VideoService';

type OwnObjects = 'publish' | 'unpublish' | 'subscribe' | 'unsubscribe';

/** Some of its calls take back only what it has made itself, which no type of ours can promise. */
interface Comparable extends Omit<VideoService, 'createClient'> {
  createClient(...config: Parameters<VideoService['createClient']>): Omit<VideoClient, OwnObjects>;
}
const service: Comparable = AgoraRTC;

export default service as VideoService;
