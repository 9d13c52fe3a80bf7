import AgoraRTC from 'agora-rtc-sdk-ng/min';
import type { VideoClient, VideoService } from './VideoService';

type OwnObjects = 'publish' | 'unpublish' | 'subscribe' | 'unsubscribe';

/** These calls of the SDK accept only objects of its own classes, which our types can't express. All others are still checked. */
interface Comparable extends Omit<VideoService, 'createClient'> {
  createClient(...config: Parameters<VideoService['createClient']>): Omit<VideoClient, OwnObjects>;
}
const service: Comparable = AgoraRTC;

export default service as VideoService;
