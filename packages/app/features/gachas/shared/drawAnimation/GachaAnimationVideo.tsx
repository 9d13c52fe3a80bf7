/*
 * Plays one video over the whole page at the command of a parent, which holds a handle. The parent
 * first calls `init` with address and callbacks, which starts the preloading, and later
 * `playVideo`. From then on a timer watches that the video moves on, and the parent learns of the
 * outcome through `onEnded` or `onError`. The overlay stays up after either of them, until
 * `pauseVideo` or unmounting takes it away.
 */
import Box from '@mui/material/Box';
import Portal from '@mui/material/Portal';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { getPlatform } from '~/core/device/platform';

interface VideoProps {
  url?: string;
  onEnded?: () => void;
  onError?: (error: unknown) => void;
}

export interface GachaVideoHandle {
  /**
   * Replaces the props as a whole. The function form receives the present ones, so that a caller
   * can add callbacks and keep the `url`.
   */
  init: (props: VideoProps | ((before: VideoProps) => VideoProps)) => void;
  playVideo: () => void;
  pauseVideo: () => void;
  /**
   * The address exactly as given to `init`, up to date as soon as that returns, so it can be
   * compared with an order's address.
   */
  readonly src: string;
}

/**
 * In milliseconds. The first limit is longer, since the video may still have to load after the
 * start.
 */
const loadTimeout = 8000;
const stallTimeout = 5000;

/** Apple's browsers autoplay videos only if they are muted and inline. */
const isApple = () =>
  getPlatform() === 'ios' ||
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  /^((?!chrome|crios|android).)*safari/i.test(navigator.userAgent);

/** A full-screen video, preloaded and invisible until it plays. */
export function GachaAnimationVideo({ ref }: { ref: Ref<GachaVideoHandle> }) {
  const video = useRef<HTMLVideoElement>(null);
  // A ref, so that timers and events find the callbacks of the latest `init` without a new render.
  const props = useRef<VideoProps>({});
  const stallTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [url, setUrl] = useState('');
  const [playing, setPlaying] = useState(false);

  // Can run more than once for one playback, as `play` and the element may both report the same
  // trouble. `onError` has to bear repeats.
  function fail(error: unknown) {
    clearTimeout(stallTimer.current);
    props.current.onError?.(error);
  }

  /** Restarts the timer that gives up on a video that doesn't load or stalls: the fan must still get to the result. */
  function restartStallTimer(timeout = stallTimeout) {
    clearTimeout(stallTimer.current);
    stallTimer.current = setTimeout(() => fail(new Error('The film stands still.')), timeout);
  }

  async function start() {
    const element = video.current;
    if (!element) return fail(new Error('The film has no place on the page.'));
    // The black overlay appears before `play` settles, so it also covers the page while the video
    // loads.
    setPlaying(true);
    restartStallTimer(loadTimeout);
    try {
      await element.play();
    } catch (error) {
      // A muted video has no sound left to give up, so its failure is final. One with sound gets a
      // second try.
      if (element.muted) return fail(error);
      // Most likely the browser only blocks sound.
      element.muted = true;
      element.play().catch(fail);
    }
  }

  useImperativeHandle(ref, () => ({
    init(next) {
      props.current = typeof next === 'function' ? next(props.current) : next;
      setUrl(props.current.url ?? '');
    },
    playVideo: () => void start(),
    pauseVideo() {
      // Otherwise a video stopped on purpose would be reported as stalled.
      clearTimeout(stallTimer.current);
      video.current?.pause();
      setPlaying(false);
    },
    get src() {
      return props.current.url ?? '';
    },
  }));

  // An empty `url` renders no element. The cleanup uses the captured `element`, because the ref is
  // already null once the video is removed.
  useEffect(() => {
    const element = video.current;
    if (!element) return;
    element.src = url;
    return () => {
      clearTimeout(stallTimer.current);
      // Browsers load a removed video to its end.
      element.removeAttribute('src');
      element.load();
    };
  }, [url]);

  return (
    <Portal>
      <Box
        aria-hidden={!playing}
        sx={{
          position: 'fixed',
          inset: 0,
          maxWidth: 600,
          mx: 'auto',
          zIndex: 'tooltip',
          bgcolor: 'black',
          opacity: playing ? 1 : 0,
          pointerEvents: playing ? 'auto' : 'none',
        }}
      >
        {url && (
          <video
            ref={video}
            preload="auto"
            playsInline
            muted={isApple()}
            disablePictureInPicture
            tabIndex={-1}
            onTimeUpdate={() => restartStallTimer()}
            onEnded={() => {
              // The last time update restarted the timer, which would report an error 5 seconds
              // after a proper end.
              clearTimeout(stallTimer.current);
              props.current.onEnded?.();
            }}
            onError={() => playing && fail(video.current?.error ?? new Error('The film is damaged.'))}
            style={{ width: '100%', height: '100%', objectFit: 'cover' }}
          />
        )}
      </Box>
    </Portal>
  );
}
