import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { backOff } from '~/data/client/retryDelay';
import { loadVideoService } from './loadVideoService';
import type { LiveClientRole, LocalTrack, MediaType, RemoteUser, VideoClient, VideoService } from './VideoService';

/** Both the artist's preview and what a fan sees play into the element with this id. */
export const liveVideoContainerId = 'agora_viewer_video_player';

interface ChannelEvents {
  onPublished?: (user: RemoteUser, mediaType: MediaType) => void;
  onUnpublished?: (user: RemoteUser, mediaType: MediaType) => void;
  onTokenExpired: () => void;
  /** The service lets a user into a channel once: another device of the account has taken this one's place. */
  onReplaced: () => void;
  /** The first try to join has failed, and there will be others; or this device was replaced. */
  onFailure?: (error: unknown) => void;
}

interface Connection {
  service: VideoService;
  client: VideoClient;
}

/** The application's one connection to the video service, with the devices that are in use. */
export const liveChannelClient: { audioTrack?: LocalTrack; videoTrack?: LocalTrack } = {};

let opening: Promise<Connection> | undefined;
/** The handlers of whoever is in the channel now. */
let present: Partial<ChannelEvents> = {};
let lastLeave: Promise<unknown> = Promise.resolve();

async function open(): Promise<Connection> {
  const service = await loadVideoService();
  service.setLogLevel(0);
  service.enableLogUpload();
  const client = service.createClient({ mode: 'live', codec: 'vp8' });
  client.on('user-published', (user, mediaType) => present.onPublished?.(user, mediaType));
  client.on('user-unpublished', (user, mediaType) => present.onUnpublished?.(user, mediaType));
  client.on('token-privilege-did-expire', () => present.onTokenExpired?.());
  client.on('connection-state-change', (_state, _before, reason) => {
    if (reason !== 'UID_BANNED') return;
    const { onReplaced, onFailure } = present;
    onReplaced?.();
    onFailure?.({ code: 'UID_CONFLICT' });
  });
  return { service, client };
}

/** Loads the service with the first call. */
export function openVideoService(): Promise<Connection> {
  opening ??= open().catch((cause: unknown) => {
    opening = undefined;
    throw Object.assign(new Error('The video service could not be loaded.', { cause }), { code: 'NETWORK_ERROR' });
  });
  return opening;
}

const lowLatency = 1;
const longestSilence = 15_000;

interface Visit {
  role: LiveClientRole;
  channelName?: string | null;
  token?: string | null;
  uid: string;
}

/** One stay in a channel, from the wish to join it until `leave`. */
export interface Stay {
  /** Comes when a try succeeds; false when it was over before it began. */
  joined: Promise<boolean>;
  isOver: () => boolean;
  /** Also breaks off the joining. */
  leave: () => Promise<unknown>;
}

let lastStay: Stay | undefined;

/**
 * Joins a channel once the stay before has ended, and tries until it succeeds: the stream goes on, whatever the line does. Who is
 * sending there already is told through `events` too.
 */
export function enterChannel({ role, channelName, token, uid }: Visit, events: ChannelEvents): Stay {
  // The service knows one channel at a time, and refuses whoever is still in another one.
  void lastStay?.leave();
  let client: VideoClient | undefined;
  let isOver = false;

  async function tryToJoin() {
    const connection = await openVideoService();
    await lastLeave;
    if (isOver) return;
    client = connection.client;
    present = events;
    await client.setClientRole(role, role === 'audience' ? { level: lowLatency } : undefined);
    if (isOver) return;
    // Where a network blocks the service, it tries for ever and says nothing.
    const timeout = setTimeout(() => isOver || events.onFailure?.({ code: 'NETWORK_TIMEOUT' }), longestSilence);
    const joining = client.join(EnvironmentConfig.agoraAppId, channelName ?? '', token ?? '', uid);
    await joining.finally(() => clearTimeout(timeout));
  }

  async function join() {
    for (let tries = 0; !isOver; tries += 1) {
      try {
        await tryToJoin();
        break;
      } catch (error) {
        if (isOver) break;
        if (tries === 0) events.onFailure?.(error);
        await backOff(tries);
      }
    }
    return !isOver;
  }

  function leave() {
    if (isOver || !client) {
      isOver = true;
      return lastLeave;
    }
    isOver = true;
    present = {};
    // If the service can't be reached, it has ended the connection itself.
    lastLeave = client.leave().catch(() => undefined);
    return lastLeave;
  }

  lastStay = { joined: join(), isOver: () => isOver, leave };
  return lastStay;
}
