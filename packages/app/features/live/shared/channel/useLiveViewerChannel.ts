import { useRef, useState } from 'react';
import { joinLiveChannel, liveVideoContainerId, openVideoService, type Stay } from './liveChannelClient';
import type { MediaType, RemoteTrack, RemoteUser } from './VideoService';

interface Channel {
  artistId?: string | null;
  channelName?: string | null;
  token?: string | null;
}

/** Plays a stream's video and sound for a fan. */
export function useLiveViewerChannel(liveStream: Channel | null | undefined, uid: string) {
  const stay = useRef<Stay>(null);
  const tracks = useRef<Partial<Record<MediaType, RemoteTrack>>>({});
  /** Set by the fan, and kept when the artist's microphone goes off and on. */
  const isMuted = useRef(false);
  const [playingVideo, setPlayingVideo] = useState(false);
  /** The video that waits for a tap: iPhones in low power mode block autoplay, even without sound, and phone calls pause it. */
  const [blockedVideo, setBlockedVideo] = useState<HTMLVideoElement | null>(null);
  const [playingAudio, setPlayingAudio] = useState(false);
  const [tokenExpired, setTokenExpired] = useState(false);

  /** Checked, since the service may let any fan send. */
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
      // Any tap will do. Not with `capture`: the sound button's own tap would turn it on and off again.
      window.addEventListener('click', () => void (isMuted.current || playSound(sound)), { once: true });
    };
    // After a phone call it is silent, and yet the SDK's `play` takes it for playing.
    sound.stop();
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
    // If autoplay is allowed, `paused` is false at once, even before the video has loaded.
    setBlockedVideo(video?.paused ? video : null);
    video?.addEventListener('play', () => setBlockedVideo(null));
    // A phone call pauses it. So does its removal from the page, when the track stops.
    video?.addEventListener('pause', () => video.isConnected && setBlockedVideo(video));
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
    const own = joinLiveChannel(
      { role: 'audience', channelName, token, uid },
      {
        // Errors are ignored: the next event corrects what one of these couldn't do.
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
    // A tap while there is no sound unmutes the next one.
    isMuted.current = !!sound?.isPlaying;
    if (!sound) return;
    if (!isMuted.current) return playSound(sound);
    sound.stop();
    setPlayingAudio(false);
  }

  return {
    playingAudio,
    playingVideo,
    isVideoBlocked: playingVideo && blockedVideo !== null,
    tokenExpired,
    joinChannel,
    leaveChannel,
    toggleAudio,
    /** For a tap. If the browser refuses even then, the video stays blocked. */
    startVideo: () => void blockedVideo?.play().catch(() => undefined),
  };
}
