import { AudioPause as Icon } from '../../icons/AudioPause';
import { iconButton } from './iconButton';

export const VideoPause = iconButton('VideoPause', Icon);
