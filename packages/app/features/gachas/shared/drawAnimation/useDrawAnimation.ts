import { createRef, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { captureError } from '~/core/reports/captureError';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { loadApngAnimation, playApngAnimation, prepareApngPlayer } from './apng';
import type { GachaVideoHandle } from './GachaAnimationVideo';
import { isMp4Uri } from './isMp4Uri';

interface Video {
  uri?: string | null;
}

interface VideoSet {
  animation?: { normal?: Video | null; special?: Video | null } | null;
}

interface RewardAnimation {
  uri?: string | null;
  mediumUri?: string | null;
}

/** The gacha's videos, for one draw and for ten. */
export type DrawVideos = { single?: VideoSet | null; bulk?: VideoSet | null } | null;

/** In the order of `videoFullscreenRefs`. */
const videoAddresses = (videos: DrawVideos | undefined) =>
  [videos?.single, videos?.bulk].flatMap((set) => [set?.animation?.normal?.uri ?? '', set?.animation?.special?.uri ?? '']);

/**
 * The video or animated PNG between a draw and its result, for every screen on which fans draw.
 * Render `GachaAnimationVideos` with `videoFullscreenRefs`, and while `apngAnimationPlaying` nothing but `ApngAnimationCanvas`
 * with `apngFullScreenRef`.
 */
export function useDrawAnimation(videos: DrawVideos | undefined) {
  const [videoFullscreenRefs] = useState(() => Array.from({ length: 4 }, () => createRef<GachaVideoHandle>()));
  const apngFullScreenRef = useRef<HTMLCanvasElement>(null);
  const [apngAnimationPlaying, setApngAnimationPlaying] = useState(false);
  const { isActive, isStillActive } = useActiveScreen();
  const addresses = videoAddresses(videos).join('\n');

  useEffect(prepareApngPlayer, []);

  // Leaving the screen stops the video, unless the video led to the result: then it covers the page until that is rendered.
  const hasOpenedResult = useRef(false);
  useEffect(() => {
    if (!isActive && !hasOpenedResult.current) videoFullscreenRefs.forEach((ref) => ref.current?.pauseVideo());
  }, [isActive, videoFullscreenRefs]);

  // While the canvas is shown, the video elements are unmounted. New ones need their URLs again.
  useEffect(() => {
    if (apngAnimationPlaying) return;
    const urls = addresses.split('\n');
    videoFullscreenRefs.forEach((ref, index) => ref.current?.init({ url: urls[index] }));
    return () => videoFullscreenRefs.forEach((ref) => ref.current?.pauseVideo());
  }, [addresses, apngAnimationPlaying, videoFullscreenRefs]);

  /**
   * Plays an order's animation and then opens the result. Opens it once, whatever happens on the way, and only if the fan is
   * still on this screen.
   * Resolves when the dialogs may close, which for a video is right after its start.
   */
  async function playAnimation(animation: RewardAnimation | null | undefined, showResult: () => void) {
    const address = animation?.mediumUri || animation?.uri;
    let isDone = false;
    // Video and canvas stay until the result takes this screen's place; without them the screen would flash up once more.
    function openResult() {
      if (isDone) return;
      isDone = true;
      if (!isStillActive()) return;
      hasOpenedResult.current = true;
      showResult();
    }

    if (!address) return openResult();
    if (isMp4Uri(address)) {
      const video = videoFullscreenRefs.find((ref) => ref.current?.src === address)?.current;
      if (!video) return openResult();
      video.init((before) => ({
        ...before,
        onEnded: openResult,
        onError: (error) => {
          if (!isDone) captureError(error, 'gachaDetailPlayGachaAnimationVideo');
          openResult();
        },
      }));
      return video.playVideo();
    }

    const apng = await loadApngAnimation(address).catch((error: unknown) => captureError(error, 'gachaDetailGenerateApng'));
    if (apng && isStillActive()) {
      // The canvas has to be there before anything is played on it.
      flushSync(() => setApngAnimationPlaying(true));
      await playApngAnimation(apngFullScreenRef, apng).catch((error: unknown) =>
        captureError(error, 'gachaDetailplayApngAnimation'),
      );
    }
    openResult();
  }

  return { videoFullscreenRefs, apngFullScreenRef, apngAnimationPlaying, playAnimation };
}
