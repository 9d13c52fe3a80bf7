/*
 * Builds and serves, as a JavaScript module, a browser client that sends live audio and video over
 * WebRTC. `Client.join` opens a `Session`, whose WebSocket carries the join request, publish
 * notices and connection signals. For each viewer the host makes an offer, and the viewer's side
 * answers it in `handleSignal`; `subscribe` then wraps the received media in a `Track`.
 * `Client.published` is the shared record of what the host sends, read for new offers, for track
 * changes and after each reconnection. The application has to set the role before it joins, and
 * join before it publishes.
 */
import type { Call } from '../http/call.ts';

/**
 * Stands in for the live video service's SDK: the part that the application uses. The host's browser connects to each viewer's by
 * WebRTC; the signalling goes through the platform's WebSocket at `address`. Runs in the page.
 */
function createVideoService(address: string) {
  type Media = 'audio' | 'video';
  type Handler = (...args: unknown[]) => unknown;

  // Puts the code on the error as a property too, so that a caller can tell failures apart without
  // parsing the message.
  const failure = (code: string) => Object.assign(new Error(code), { code });

  // A promise together with the functions that settle it, for waiting on something that a later
  // message brings. The Promise constructor runs its callback at once, so both placeholders are
  // already replaced when the object is returned.
  function defer<Value>() {
    let resolve: (value: Value) => void = () => {};
    let reject: (error: Error) => void = () => {};
    const promise = new Promise<Value>((...args) => ([resolve, reject] = args));
    return { promise, resolve, reject };
  }

  const deviceFailures: Record<string, string> = {
    NotAllowedError: 'PERMISSION_DENIED',
    NotFoundError: 'DEVICE_NOT_FOUND',
    NotReadableError: 'NOT_READABLE',
    OverconstrainedError: 'CONSTRAINT_NOT_SATISFIED',
  };

  // Each caller asks for a single kind of media, so the stream's first track is the one wanted.
  // The browser's error names become the service's codes, and a name outside the table becomes
  // UNEXPECTED_ERROR.
  async function openDevice(wanted: MediaStreamConstraints) {
    // Browsers offer devices to secure origins only.
    if (!navigator.mediaDevices) throw failure('NOT_SUPPORTED');
    try {
      return (await navigator.mediaDevices.getUserMedia(wanted)).getTracks()[0];
    } catch (error) {
      throw failure(deviceFailures[(error as Error).name] ?? 'UNEXPECTED_ERROR');
    }
  }

  /** A video or audio track, local or remote. */
  class Track {
    /**
     * Set from `play` until `stop`. For audio, its presence makes a second `play` do nothing.
     */
    player: HTMLMediaElement | undefined;
    constructor(
      readonly media: Media,
      readonly source: MediaStreamTrack | undefined,
    ) {}

    get isPlaying() {
      return this.player?.paused === false;
    }

    play(elementId?: string, { mirror = false } = {}) {
      // Like the real SDK, it doesn't restart a sound that was paused from outside.
      if (this.player && this.media === 'audio') return;
      // A repeated `play` of a video discards the old element first, so a track never shows in two
      // places.
      this.stop();
      const player = document.createElement(this.media);
      if (player instanceof HTMLVideoElement) {
        // Browsers let muted video start without a click. No sound is lost, because audio has a
        // track and an element of its own.
        player.muted = true;
        player.playsInline = true;
        player.style.cssText = `display:block;width:100%;height:100%;object-fit:cover;transform:${mirror ? 'scaleX(-1)' : 'none'}`;
        // Only video is put into the document; an audio element plays without being attached.
        document.getElementById(elementId ?? '')?.append(player);
      }
      this.player = player;
      this.showSource();
    }

    showSource() {
      const { player, source } = this;
      if (!player) return;
      // A MediaStream around the single track, since a media element can't take a bare track.
      // Without a source the element is emptied and isn't started.
      player.srcObject = source ? new MediaStream([source]) : null;
      if (!source) return;
      player.play().catch((error: Error) => {
        // NotAllowedError is the browser's refusal to start sound before the user has acted on the
        // page. Other rejections, such as the one when `stop` interrupts a pending start, are
        // ignored.
        if (this.media === 'audio' && error.name === 'NotAllowedError') service.onAudioAutoplayFailed?.();
      });
    }

    /**
     * Ends only the playback. The source track keeps running, and since `player` is cleared, a
     * later `play` can show or sound it again.
     */
    stop() {
      this.player?.pause();
      this.player?.remove();
      if (this.player) this.player.srcObject = null;
      this.player = undefined;
    }
  }

  /** The camera or microphone of this browser. */
  class LocalTrack extends Track {
    /** Stopping the track also turns the camera's light off. */
    close() {
      this.stop();
      this.source?.stop();
    }

    /** Browsers fire "ended" when a device is unplugged, not when its track was stopped. */
    on(_event: 'track-ended', handler: () => void) {
      this.source?.addEventListener('ended', handler);
    }
  }

  // The computed key asks for one device only: 'audio' gives `{ audio: wanted }`, so the camera
  // isn't requested along with it.
  const openTrack = async (media: Media, wanted: MediaTrackConstraints) =>
    new LocalTrack(media, await openDevice({ [media]: wanted }));

  /** A host, as the viewers see them. */
  interface RemoteUser {
    /**
     * The key of the peer in `Session.peers`, by which `subscribe` finds the connection again.
     */
    id: string;
    uid: string;
    audioTrack?: Track;
    videoTrack?: Track;
  }

  // One connection to another participant, in the same shape on both sides. On the viewer's side
  // `senders` stays empty, so `show` has nothing to replace there.
  interface Peer {
    connection: RTCPeerConnection;
    /** Filled on the host's side only. */
    senders: Partial<Record<Media, RTCRtpSender>>;
    /** On the viewer's side only: the host. `reached` resolves once the host's offer is there. */
    user?: RemoteUser;
    reached: ReturnType<typeof defer<void>>;
    /** Messages about this peer are handled one after the other. */
    queue: Promise<unknown>;
  }

  // Moves VP8 to the front and keeps the other codecs behind it as a fallback. It has to run
  // before the offer is created, because the order is written into the offer.
  function preferVp8(transceiver: RTCRtpTransceiver) {
    const codecs = RTCRtpReceiver.getCapabilities('video')?.codecs ?? [];
    const isWanted = ({ mimeType }: { mimeType: string }) => mimeType === 'video/VP8';
    transceiver.setCodecPreferences([...codecs.filter(isWanted), ...codecs.filter((codec) => !isWanted(codec))]);
  }

  /** A joined channel. Reconnects after a lost connection, until `leave`. */
  class Session {
    peers = new Map<string, Peer>();
    /**
     * Settled by the first 'joined', by a refusal or by `leave`. Resolving it again after a
     * reconnection has no effect.
     */
    joining = defer<void>();
    /**
     * Tells a first connection from a reconnection, and so decides whether a refusal rejects
     * `join` or is reported as an event.
     */
    hasJoined = false;
    /**
     * Never goes back to false: from then on messages are ignored and no new socket is opened.
     */
    isOver = false;
    socket: WebSocket;

    constructor(
      readonly client: Client,
      readonly credentials: { channel: string; token: string; uid: string; role: string },
    ) {
      this.socket = this.connect();
      // The real SDK reconnects at once, too. For a viewer it keeps the video meanwhile, which closing the socket would end here.
      if (credentials.role === 'host') window.addEventListener('offline', () => this.socket.close());
    }

    /**
     * Opens a socket and arranges for its successor. `isOver` is read when the timer fires, not
     * when it is set, so a `leave` within that second still prevents the reconnection.
     */
    connect() {
      const socket = new WebSocket(address);
      // `onopen` fires after the caller has stored the new socket in `this.socket`, so `send`
      // already uses the right one.
      socket.onopen = () => this.send({ type: 'join', ...this.credentials });
      socket.onmessage = ({ data }) => this.handleMessage(JSON.parse(data));
      socket.onclose = () => {
        this.dropPeers();
        // Like the real SDK, it reconnects for ever, and reports no error.
        setTimeout(() => this.isOver || (this.socket = this.connect()), 1000);
      };
      return socket;
    }

    /**
     * Drops the message when the socket isn't open. Publish notices lost this way are made up for
     * by the 'joined' case, which announces everything in `published`.
     */
    send(message: object) {
      if (this.socket.readyState === WebSocket.OPEN) this.socket.send(JSON.stringify(message));
    }

    handleRefusal(code: string) {
      this.end();
      if (this.hasJoined) this.client.emit('token-privilege-did-expire');
      else this.joining.reject(failure(code));
    }

    /**
     * `isOver` comes first: `dropPeer` reads it to choose between stopping tracks and emitting
     * events, and the socket's close handler reads it to decide about reconnecting.
     */
    end() {
      this.isOver = true;
      this.dropPeers();
      this.socket.close();
    }

    dropPeers() {
      // Works on a copy of the keys, because `dropPeer` deletes entries and can run the
      // application's handlers in between.
      for (const id of [...this.peers.keys()]) this.dropPeer(id);
    }

    /**
     * Does nothing for an unknown id. A peer on the host's side has no `user`, so closing and
     * forgetting the connection is all it needs.
     */
    dropPeer(id: string) {
      const { connection, user } = this.peers.get(id) ?? {};
      connection?.close();
      this.peers.delete(id);
      if (!user) return;
      // Without the host, the video element would show its last frame for ever.
      for (const media of ['audio', 'video'] as const) {
        // After the end nobody is expected to react, so the tracks are stopped here. During a mere
        // interruption the application gets the event and can subscribe again later.
        if (this.isOver) user[`${media}Track`]?.stop();
        else this.client.emit('user-unpublished', user, media);
      }
    }

    handleMessage(message: {
      type: string;
      id: string;
      from: string;
      code: string;
      uid: string;
      media: Media;
      isOn: boolean;
      data: Signal;
    }) {
      // A closing socket may still deliver messages that were under way.
      if (this.isOver) return;
      switch (message.type) {
        case 'joined':
          this.client.emit('connection-state-change', 'CONNECTED', this.hasJoined ? 'RECONNECTING' : 'CONNECTING');
          // Added only once the join is confirmed, so a run of failed attempts reports
          // RECONNECTING once. The `onclose` handler was registered earlier, so the peers are
          // dropped before this event.
          this.socket.addEventListener('close', () => {
            if (!this.isOver) this.client.emit('connection-state-change', 'RECONNECTING', 'CONNECTED');
          });
          this.hasJoined = true;
          // The new socket knows nothing of what was published, either over the previous one or
          // while this one was still connecting.
          for (const media of this.client.published.keys()) this.send({ type: 'publish', media, isOn: true });
          return this.joining.resolve();
        case 'refused':
          return this.handleRefusal(message.code);
        case 'expired':
          return this.handleRefusal('');
        case 'replaced':
          this.end();
          return this.client.emit('connection-state-change', 'DISCONNECTED', 'CONNECTED', 'UID_BANNED');
        case 'viewer':
          // A fan may leave while being connected.
          return void this.offer(message.id).catch(() => {});
        case 'gone':
          return this.dropPeer(message.id);
        case 'published':
          return this.handlePublished(message);
        case 'signal':
          return this.handleSignal(message.from, message.data);
      }
    }

    /**
     * This notice and the host's offer may come in either order; whichever is first opens the
     * peer. `user` is created once, so the application keeps seeing the same object, with the
     * tracks that `subscribe` put on it.
     */
    handlePublished({ id, uid, media, isOn }: { id: string; uid: string; media: Media; isOn: boolean }) {
      const peer = this.peers.get(id) ?? this.open(id);
      peer.user ??= { id, uid };
      this.client.emit(isOn ? 'user-published' : 'user-unpublished', peer.user, media);
    }

    open(id: string): Peer {
      const connection = new RTCPeerConnection();
      // A null candidate only marks the end of the gathering and isn't sent.
      connection.onicecandidate = ({ candidate }) => candidate && this.send({ type: 'signal', to: id, data: { candidate } });
      const peer: Peer = { connection, senders: {}, reached: defer<void>(), queue: Promise.resolve() };
      this.peers.set(id, peer);
      return peer;
    }

    async offer(id: string) {
      const { connection, senders } = this.open(id);
      // Both kinds are offered even when nothing is published yet; a sender with a null track
      // sends nothing. That is what lets `show` switch a track on later without another offer.
      for (const media of ['audio', 'video'] as const) {
        const transceiver = connection.addTransceiver(media, { direction: 'sendonly' });
        if (media === 'video') preferVp8(transceiver);
        senders[media] = transceiver.sender;
        await transceiver.sender.replaceTrack(this.client.published.get(media)?.source ?? null);
      }
      // Without an argument the browser creates the fitting description itself: an offer here, and
      // an answer in `handleSignal`, where a remote offer is pending.
      await connection.setLocalDescription();
      this.send({ type: 'signal', to: id, data: { description: connection.localDescription } });
    }

    handleSignal(from: string, { description, candidate }: Signal) {
      const peer = this.peers.get(from) ?? this.open(from);
      const { connection } = peer;
      // Each message waits for the one before it, so a candidate that arrives while the
      // description is still being applied isn't added too early. The final catch keeps one
      // failure from blocking the rest of the queue.
      peer.queue = peer.queue
        .then(async () => {
          if (candidate) return connection.addIceCandidate(candidate);
          if (!description) return;
          await connection.setRemoteDescription(description);
          // The host receives an answer, which completes the negotiation; only an offer needs a
          // reply.
          if (description.type !== 'offer') return;
          // The receivers exist as soon as the remote description is applied, so a waiting
          // `subscribe` can go on before the answer is sent.
          peer.reached.resolve();
          await connection.setLocalDescription();
          this.send({ type: 'signal', to: from, data: { description: connection.localDescription } });
        })
        // Closed meanwhile.
        .catch(() => {});
    }

    /** Replaces the track that the viewers receive, without a new negotiation. */
    async show(media: Media) {
      const source = this.client.published.get(media)?.source ?? null;
      // Each rejection is caught on its own, so a connection that has just closed doesn't keep the
      // other viewers from getting the new track.
      await Promise.all([...this.peers.values()].map(({ senders }) => senders[media]?.replaceTrack(source).catch(() => {})));
      this.send({ type: 'publish', media, isOn: source !== null });
    }
  }

  interface Signal {
    description?: RTCSessionDescription;
    candidate?: RTCIceCandidateInit;
  }

  class Client {
    /**
     * Read once, when `join` creates the session; a later change doesn't affect the running one.
     */
    role = 'audience';
    handlers = new Map<string, Handler[]>();
    published = new Map<Media, LocalTrack>();
    session: Session | undefined;

    on(event: string, handler: Handler) {
      // Makes a new array instead of extending the old one, so a handler added during `emit` isn't
      // called in that round.
      this.handlers.set(event, [...(this.handlers.get(event) ?? []), handler]);
    }

    emit(event: string, ...args: unknown[]) {
      for (const handler of this.handlers.get(event) ?? []) handler(...args);
    }

    async setClientRole(role: string) {
      this.role = role;
    }

    async join(_appId: string, channel: string, token: string, uid: string) {
      if (this.session) throw failure('INVALID_OPERATION');
      const session = new Session(this, { channel, token, uid, role: this.role });
      // Stored before the wait, so that a second `join` is refused and `leave` can abort this one.
      this.session = session;
      try {
        await session.joining.promise;
      } catch (error) {
        // After a `leave` during the wait, another session may already be in place, and it has to
        // stay.
        if (this.session === session) this.session = undefined;
        throw error;
      }
      return uid;
    }

    async leave() {
      const { session } = this;
      this.session = undefined;
      this.published.clear();
      session?.end();
      // Makes a `join` that is still waiting fail. If it has already settled, this changes
      // nothing.
      session?.joining.reject(failure('OPERATION_ABORTED'));
    }

    /**
     * Another track of the same kind takes the place of the current one, without an `unpublish` in
     * between. `published` is updated before `show`, so a viewer who connects meanwhile gets the
     * new track as well.
     */
    async publish(track: LocalTrack) {
      if (!this.session) throw failure('INVALID_OPERATION');
      if (this.published.get(track.media) === track) return;
      this.published.set(track.media, track);
      await this.session.show(track.media);
    }

    async unpublish(track: LocalTrack) {
      // A track that has been replaced is ignored, so unpublishing it late doesn't remove its
      // successor.
      if (this.published.get(track.media) !== track) return;
      this.published.delete(track.media);
      await this.session?.show(track.media);
    }

    /**
     * Waits for the host's offer, since the connection has no receivers before it. The result is
     * left on `user` as `audioTrack` or `videoTrack`, not returned.
     */
    async subscribe(user: RemoteUser, media: Media) {
      const peer = this.session?.peers.get(user.id);
      await peer?.reached.promise;
      const source = peer?.connection.getReceivers().find(({ track }) => track.kind === media)?.track;
      if (!source) throw failure('REMOTE_USER_IS_NOT_PUBLISHED');
      user[`${media}Track`] = new Track(media, source);
    }

    async unsubscribe(_user: RemoteUser, _media: Media) {}
  }

  const service = {
    onAudioAutoplayFailed: undefined as (() => void) | undefined,
    createClient: () => new Client(),
    setLogLevel() {},
    enableLogUpload() {},
    createMicrophoneAudioTrack: ({ ANS }: { ANS?: boolean } = {}) => openTrack('audio', { noiseSuppression: ANS }),
    createCameraVideoTrack: ({ facingMode = 'user' } = {}) => openTrack('video', { facingMode }),
  };
  return service;
}

/**
 * Only the function's text reaches the page, so `createVideoService` mustn't use anything from
 * this module's scope; `__name` is defined here in case the text calls it. The socket's address is
 * the script's own URL with its scheme changed: "http" becomes "ws", and "https" becomes "wss".
 */
const script = `const __name = (value) => value;
export default (${createVideoService.toString()})(import.meta.url.replace(/^http/, 'ws'));`;

export const videoService = (call: Call) => call.send(200, 'text/javascript; charset=utf-8', script);
