export type LiveClientRole = 'audience' | 'host';
export type MediaType = 'audio' | 'video';
/** The front camera, or the one at the back. */
export type FacingMode = 'user' | 'environment';

export interface RemoteTrack {
  readonly isPlaying: boolean;
  /** `elementId`: where a video track is shown. */
  play(elementId?: string): void;
  stop(): void;
}

export interface LocalTrack {
  play(elementId: string, options?: { mirror?: boolean }): void;
  stop(): void;
  /** Releases the device. */
  close(): void;
  /** The device has stopped by itself: unplugged, without power, or no longer permitted. */
  on(event: 'track-ended', handler: () => void): void;
}

export interface RemoteUser {
  uid: string | number;
  audioTrack?: RemoteTrack;
  videoTrack?: RemoteTrack;
}

export interface VideoClient {
  setClientRole(role: LiveClientRole, options?: { level: number }): Promise<void>;
  join(appId: string, channelName: string, token: string, uid: string): Promise<unknown>;
  /** Also cancels a join that is under way. */
  leave(): Promise<void>;
  publish(track: LocalTrack): Promise<void>;
  unpublish(track: LocalTrack): Promise<void>;
  subscribe(user: RemoteUser, mediaType: MediaType): Promise<unknown>;
  unsubscribe(user: RemoteUser, mediaType: MediaType): Promise<void>;
  on(event: 'user-published' | 'user-unpublished', handler: (user: RemoteUser, mediaType: MediaType) => void): void;
  on(event: 'token-privilege-did-expire', handler: () => void): void;
  on(event: 'connection-state-change', handler: (state: string, before: string, reason?: string) => void): void;
}

/** The part of the video SDK that the live screens use. Its errors have a `code`, whose texts are in the table "agora". */
export interface VideoService {
  createClient(config: { mode: 'live'; codec: 'vp8' }): VideoClient;
  setLogLevel(level: number): void;
  enableLogUpload(): void;
  /** `ANS`: noise suppression. */
  createMicrophoneAudioTrack(config: { ANS: boolean }): Promise<LocalTrack>;
  createCameraVideoTrack(config: { facingMode: FacingMode }): Promise<LocalTrack>;
  /** Called when the browser wants a tap before it plays a sound. */
  onAudioAutoplayFailed?: () => void;
}
