/*
 * Draws the buttons from plain props and keeps no state of its own: the icons follow the flags
 * they are given, and a tap calls the matching callback without arguments, so the click event
 * never reaches it.
 */
import { IconButton } from 'morvel-ui';

export interface DeviceButtonsProps {
  playingAudio: boolean;
  playingVideo: boolean;
  showComment: boolean;
  toggleAudio: () => unknown;
  toggleVideo: () => unknown;
  switchCamera: () => unknown;
  toggleComment: () => unknown;
}

/** Buttons that turn microphone, camera and comments on and off, before and during a stream. */
export function DeviceButtons(props: DeviceButtonsProps) {
  const { playingAudio, playingVideo, showComment, toggleAudio, toggleVideo, switchCamera, toggleComment } = props;
  // The icon shows the present state, not what a tap would do: playingAudio false gives
  // MicrophoneOff, whose tap turns the sound on.
  const Microphone = playingAudio ? IconButton.MicrophoneOn : IconButton.MicrophoneOff;
  const Comments = showComment ? IconButton.Reply : IconButton.ReplyOff;
  return (
    <>
      <Microphone color="white" onClick={() => toggleAudio()} />
      {playingVideo ? (
        <>
          <IconButton.CameraRotate color="white" onClick={() => switchCamera()} />
          <IconButton.CameraOn color="white" onClick={() => toggleVideo()} />
        </>
      ) : (
        <IconButton.CameraOff color="white" onClick={() => toggleVideo()} />
      )}
      <Comments color="white" onClick={() => toggleComment()} />
    </>
  );
}
