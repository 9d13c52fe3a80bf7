import { useRef, useState } from 'react';
import { enterChannel, liveVideoContainerId, openVideoService, type Stay } from './liveChannelClient';
import type { MediaType, RemoteTrack, RemoteUser } from './VideoService';

interface Channel {
  artistId?: string | null;
  channelName?: string | null;
  token?: string | null;
}

/** Picture and sound of a stream, for a fan. */
export function useLiveViewerChannel(liveStream: Channel | null | undefined, uid: string) {
  const stay = useRef<Stay>(null);
  const tracks = useRef<Partial<Record<MediaType, RemoteTrack>>>({});
  /** The fan's own "off" outlasts whatever the artist's microphone does. */
  const isMuted = useRef(false);
  const [playingVideo, setPlayingVideo] = useState(false);
  /** Waits for a tap: an iPhone that saves power lets no picture begin by itself. */
  const [heldVideo, setHeldVideo] = useState<HTMLVideoElement | null>(null);
  const [playingAudio, setPlayingAudio] = useState(false);
  const [tokenExpired, setTokenExpired] = useState(false);

  /** The service may let any fan send. */
  const isArtist = ({ uid: sender }: RemoteUser) => sender === liveStream?.artistId;

  function stop(mediaType: MediaType) {
    tracks.current[mediaType]?.stop();
    delete tracks.current[mediaType];
  }

  async function playSound(sound: RemoteTrack) {
    const { service } = await openVideoService();
    if (tracks.current.audio !== sound) return;
    service.onAudioAutoplayFailed = () => {
      sound.stop();
      setPlayingAudio(false);
    };
    sound.play();
    setPlayingAudio(true);
  }

  async function show(own: Stay, user: RemoteUser, mediaType: MediaType) {
    if (!isArtist(user)) return;
    const { client } = await openVideoService();
    await client.subscribe(user, mediaType);
    const track = user[`${mediaType}Track`];
    if (own.isOver() || !track) return;
    stop(mediaType);
    tracks.current[mediaType] = track;
    if (mediaType === 'audio') return isMuted.current ? undefined : playSound(track);
    track.play(liveVideoContainerId);
    setPlayingVideo(true);
    const video = document.querySelector<HTMLVideoElement>(`#${liveVideoContainerId} video`);
    // Where the browser lets a picture begin, "paused" ends at once, not only when the picture has loaded.
    setHeldVideo(video?.paused ? video : null);
    video?.addEventListener('play', () => setHeldVideo(null));
  }

  async function hide(user: RemoteUser, mediaType: MediaType) {
    if (!isArtist(user)) return;
    stop(mediaType);
    (mediaType === 'audio' ? setPlayingAudio : setPlayingVideo)(false);
    const { client } = await openVideoService();
    await client.unsubscribe(user, mediaType);
  }

  async function joinChannel(onFailure?: (error: unknown) => void) {
    if (stay.current || !liveStream || !uid) return;
    const { channelName, token } = liveStream;
    const own = enterChannel(
      { role: 'audience', channelName, token, uid },
      {
        // Nobody waits for these: the next event sets right what one of them couldn't do.
        onPublished: (user, mediaType) => void show(own, user, mediaType).catch(() => undefined),
        onUnpublished: (user, mediaType) => void hide(user, mediaType).catch(() => undefined),
        onTokenExpired() {
          stop('audio');
          stop('video');
          setPlayingVideo(false);
          setTokenExpired(true);
        },
        onReplaced() {
          void leaveChannel();
          setPlayingAudio(false);
        },
        onFailure,
      },
    );
    stay.current = own;
    await own.joined;
  }

  async function leaveChannel() {
    const left = stay.current;
    stay.current = null;
    stop('audio');
    stop('video');
    setPlayingVideo(false);
    await left?.leave();
  }

  async function toggleAudio() {
    const sound = tracks.current.audio;
    // Whoever taps while nothing sounds wants to hear what comes next.
    isMuted.current = !!sound?.isPlaying;
    if (!sound) return;
    if (!isMuted.current) return playSound(sound);
    sound.stop();
    setPlayingAudio(false);
  }

  return {
    playingAudio,
    playingVideo,
    isVideoHeld: playingVideo && heldVideo !== null,
    tokenExpired,
    joinChannel,
    leaveChannel,
    toggleAudio,
    /** For a tap. If the browser refuses even then, the picture stays held. */
    startVideo: () => void heldVideo?.play().catch(() => undefined),
  };
}
