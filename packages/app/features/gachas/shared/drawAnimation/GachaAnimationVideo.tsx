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
  init: (props: VideoProps | ((before: VideoProps) => VideoProps)) => void;
  playVideo: () => void;
  pauseVideo: () => void;
  readonly src: string;
}

const longestLoad = 8000;
const longestStandstill = 5000;

/** Apple's browsers play films by themselves only without sound and within the page. */
const isApple = () =>
  getPlatform() === 'ios' ||
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  /^((?!chrome|crios|android).)*safari/i.test(navigator.userAgent);

/** A film over the whole screen, loaded ahead and unseen until it plays. */
export function GachaAnimationVideo({ ref }: { ref: Ref<GachaVideoHandle> }) {
  const video = useRef<HTMLVideoElement>(null);
  const props = useRef<VideoProps>({});
  const watch = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [url, setUrl] = useState('');
  const [playing, setPlaying] = useState(false);

  function fail(error: unknown) {
    clearTimeout(watch.current);
    props.current.onError?.(error);
  }

  /** A film that never comes, or stops on the way, must not hold the fan. */
  function expectProgress(within = longestStandstill) {
    clearTimeout(watch.current);
    watch.current = setTimeout(() => fail(new Error('The film stands still.')), within);
  }

  async function start() {
    const element = video.current;
    if (!element) return fail(new Error('The film has no place on the page.'));
    setPlaying(true);
    expectProgress(longestLoad);
    try {
      await element.play();
    } catch (refusal) {
      if (element.muted) return fail(refusal);
      // Refused for its sound, most likely.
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
      clearTimeout(watch.current);
      video.current?.pause();
      setPlaying(false);
    },
    get src() {
      return props.current.url ?? '';
    },
  }));

  useEffect(() => () => clearTimeout(watch.current), []);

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
            src={url}
            preload="auto"
            playsInline
            muted={isApple()}
            disablePictureInPicture
            tabIndex={-1}
            onTimeUpdate={() => expectProgress()}
            onEnded={() => {
              clearTimeout(watch.current);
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
