import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { backOff } from '~/data/client/retryDelay';
import { loadVideoService } from './loadVideoService';
import type { LiveClientRole, LocalTrack, MediaType, RemoteUser, VideoClient, VideoService } from './VideoService';

/** Id of the element that shows the video: the artist's own preview, or the stream for a fan. */
export const liveVideoContainerId = 'agora_viewer_video_player';

interface ChannelEvents {
  onPublished?: (user: RemoteUser, mediaType: MediaType) => void;
  onUnpublished?: (user: RemoteUser, mediaType: MediaType) => void;
  onTokenExpired: () => void;
  /** The connection was lost, and the SDK reconnects; or it is back. */
  onReconnecting?: (isReconnecting: boolean) => void;
  /** Another device of the account has joined: the service allows one connection per user. */
  onReplaced: () => void;
  /** The first attempt to join has failed, and others follow; or this device was replaced. */
  onFailure?: (error: unknown) => void;
}

interface Connection {
  service: VideoService;
  client: VideoClient;
}

/** The tracks of the microphone and camera in use. */
export const liveChannelClient: { audioTrack?: LocalTrack; videoTrack?: LocalTrack } = {};

/** The application's only connection to the video service. */
let connection: Promise<Connection> | undefined;
/** The event handlers of the current stay in a channel. */
let handlers: Partial<ChannelEvents> = {};
let lastLeave: Promise<unknown> = Promise.resolve();

async function connect(): Promise<Connection> {
  const service = await loadVideoService();
  service.setLogLevel(0);
  service.enableLogUpload();
  const client = service.createClient({ mode: 'live', codec: 'vp8' });
  client.on('user-published', (user, mediaType) => handlers.onPublished?.(user, mediaType));
  client.on('user-unpublished', (user, mediaType) => handlers.onUnpublished?.(user, mediaType));
  client.on('token-privilege-did-expire', () => handlers.onTokenExpired?.());
  client.on('connection-state-change', (state, _before, reason) => {
    handlers.onReconnecting?.(state === 'RECONNECTING');
    if (reason !== 'UID_BANNED') return;
    const { onReplaced, onFailure } = handlers;
    onReplaced?.();
    onFailure?.({ code: 'UID_CONFLICT' });
  });
  return { service, client };
}

/** Returns the connection to the video service. The first call loads the SDK. */
export function openVideoService(): Promise<Connection> {
  connection ??= connect().catch((cause: unknown) => {
    connection = undefined;
    throw Object.assign(new Error('The video service could not be loaded.', { cause }), { code: 'NETWORK_ERROR' });
  });
  return connection;
}

const lowLatency = 1;
/** In milliseconds. */
const joinTimeout = 15_000;

interface Visit {
  role: LiveClientRole;
  channelName?: string | null;
  token?: string | null;
  uid: string;
}

/** One stay in a channel, from the first attempt to join until `leave`. */
export interface Stay {
  /** Resolves once an attempt has succeeded, or with false if the stay has ended before. */
  joined: Promise<boolean>;
  isOver: () => boolean;
  /** Also cancels joining. */
  leave: () => Promise<unknown>;
}

let lastStay: Stay | undefined;

/**
 * Joins a channel after the last stay has ended, and retries until it succeeds, since the stream goes on during a lost connection.
 * `events` also reports users who are sending already.
 */
export function joinLiveChannel({ role, channelName, token, uid }: Visit, events: ChannelEvents): Stay {
  // The service allows one channel at a time, and refuses a user who is still in another one.
  void lastStay?.leave();
  let client: VideoClient | undefined;
  let isOver = false;

  async function tryToJoin() {
    const opened = await openVideoService();
    await lastLeave;
    if (isOver) return;
    client = opened.client;
    handlers = events;
    await client.setClientRole(role, role === 'audience' ? { level: lowLatency } : undefined);
    if (isOver) return;
    // In a network that blocks the service, the SDK retries for ever without an error.
    const timeout = setTimeout(() => isOver || events.onFailure?.({ code: 'NETWORK_TIMEOUT' }), joinTimeout);
    const joining = client.join(EnvironmentConfig.agoraAppId, channelName ?? '', token ?? '', uid);
    await joining.finally(() => clearTimeout(timeout));
  }

  async function join() {
    for (let attempts = 0; !isOver; attempts += 1) {
      try {
        await tryToJoin();
        break;
      } catch (error) {
        if (isOver) break;
        if (attempts === 0) events.onFailure?.(error);
        await backOff(attempts);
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
    handlers = {};
    // If the service can't be reached, it has ended the connection itself.
    lastLeave = client.leave().catch(() => undefined);
    return lastLeave;
  }

  lastStay = { joined: join(), isOver: () => isOver, leave };
  return lastStay;
}
