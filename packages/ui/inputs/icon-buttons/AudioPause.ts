import { AudioPause as Icon } from '../../icons/AudioPause';
import { iconButton } from './iconButton';

export const AudioPause = iconButton('AudioPause', Icon);
