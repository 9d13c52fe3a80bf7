import { IconButton } from 'morvel-ui';

export interface SoundToggleColors {
  bgcolor?: string;
  color?: string;
}

interface SoundToggleIconProps extends SoundToggleColors {
  playing: boolean;
  onClickPlay: () => void;
  onClickPause: () => void;
}

/** A speaker button. Its icon shows the current state, on or off, not what a tap would do. */
export const SoundToggleIcon = ({ playing, onClickPlay, onClickPause, bgcolor = 'grey.50', color }: SoundToggleIconProps) =>
  playing ? (
    <IconButton.AudioOn size="small" onClick={onClickPause} bgcolor={bgcolor} color={color} />
  ) : (
    <IconButton.AudioOff size="small" onClick={onClickPlay} bgcolor={bgcolor} color={color} />
  );
