/*
 * Plays one unencrypted video on a full-screen stage. The element, the control bar and the stage's
 * loading and error display all work from one state object.
 */
import { useEffect, useEffectEvent } from 'react';
import { PlainMedia } from './PlainMedia';
import { usePlainMediaPlayer } from './usePlainMediaPlayer';
import { VideoControlBar } from './VideoControlBar';
import { VideoStage } from './VideoStage';

interface VideoPlayerProps {
  uri: string;
  autoplay: boolean;
  onClose: () => void;
}

export function VideoPlayer({ uri, autoplay, onClose }: VideoPlayerProps) {
  const state = usePlainMediaPlayer(uri);

  // Reads the latest `state`, while the effect runs only on mounting and when `autoplay` changes.
  const start = useEffectEvent((plays: boolean) => (plays ? state.play() : state.pause()));
  useEffect(() => start(autoplay), [autoplay]);

  // Pauses first, so that the video stops even if the caller keeps it mounted.
  function close() {
    state.pause();
    onClose();
  }

  // A media element's duration is NaN until its metadata has loaded.
  return (
    <VideoStage loading={Number.isNaN(state.duration)} failed={state.isUriUnavailable} onClose={close}>
      <PlainMedia as="video" uri={uri} state={state} style={{ display: 'block', width: '100%', height: '100%' }} />
      <VideoControlBar
        isPlaying={state.playing}
        duration={state.duration}
        sliderValue={state.sliderValue}
        onPlay={state.play}
        onPause={state.pause}
        onRewind={state.rewind}
        onForward={state.forward}
        onChange={state.change}
        onChangeCommitted={state.commitChange}
      />
    </VideoStage>
  );
}
