import { type CSSProperties, type SyntheticEvent, useEffect, useEffectEvent, useRef } from 'react';
import { useActiveScreen } from '../router/useActiveScreen';
import { noPoster } from './noPoster';
import type { PlainMediaPlayer } from './usePlainMediaPlayer';

interface PlainMediaProps {
  as: 'audio' | 'video';
  uri: string;
  state: PlainMediaPlayer;
  style?: CSSProperties;
}

/** The `<audio>` or `<video>` element of `usePlainMediaPlayer`: plays and pauses as `state` says, and reports its progress. */
export function PlainMedia({ as: Element, uri, state, style }: PlainMediaProps) {
  const { player, playing } = state;
  const { isStillActive } = useActiveScreen();
  /** In seconds. WebKit resets the element's own time when loading fails. */
  const position = useRef(0);

  const onPlayError = useEffectEvent((error: unknown) => {
    // Some browsers want a tap for each sound before it may play: the button must offer that, not show it as playing.
    if (error instanceof DOMException && error.name === 'NotAllowedError') state.pause();
  });
  const reportProgress = useEffectEvent((media: HTMLMediaElement) => {
    // WebKit may take a song for 0 seconds long until it plays, and then corrects that without an event.
    state.handleDuration(media.duration);
    if (!media.seeking) state.handleProgress({ playedSeconds: media.currentTime });
  });

  useEffect(() => {
    const media = player.current;
    if (!media) return;
    if (!playing) return media.pause();
    media.play().catch(onPlayError);
    // No progress updates in a hidden page, where a song may play on.
    const timer = setInterval(() => document.hidden || reportProgress(media), 100);
    return () => clearInterval(timer);
  }, [playing, player]);

  /** The lock screen or a headset's button can resume the element without a call of ours, also in a hidden tab. */
  function onPlay({ currentTarget: media }: SyntheticEvent<HTMLMediaElement>) {
    if (!isStillActive()) media.pause();
    else if (!media.paused) state.play();
  }

  /** A phone call or unplugged headphones pause it. So does leaving the screen, and then Back must not resume it. */
  function onPause({ currentTarget: media }: SyntheticEvent<HTMLMediaElement>) {
    if (media.paused && !media.ended) state.pause();
    // A hidden page has had no updates.
    state.handleProgress({ playedSeconds: media.currentTime });
  }

  function keepPosition({ currentTarget: media }: SyntheticEvent<HTMLMediaElement>) {
    if (media.readyState > 0 && !media.error) position.current = media.currentTime;
  }

  return (
    <Element
      ref={player as never}
      src={uri || undefined}
      preload="metadata"
      playsInline
      poster={noPoster}
      controlsList="nodownload"
      style={style}
      onTimeUpdate={keepPosition}
      // After a seek, `timeupdate` waits for the data: a song that ended in a tunnel would go on at its end.
      onSeeking={keepPosition}
      // It is loaded again after a failure, and goes on where it stopped. WebKit often ignores a position that is set earlier.
      onEmptied={({ currentTarget: media }) => {
        const stoppedAt = position.current;
        const goOn = () => {
          media.currentTime = stoppedAt;
        };
        if (stoppedAt) media.addEventListener('canplay', goOn, { once: true });
      }}
      onDurationChange={({ currentTarget }) => state.handleDuration(currentTarget.duration)}
      onPlay={onPlay}
      onPause={onPause}
      onEnded={state.end}
      onError={state.handleError}
    />
  );
}
