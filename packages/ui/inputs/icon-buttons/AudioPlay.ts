import { AudioPlay as Icon } from '../../icons/AudioPlay';
import { iconButton } from './iconButton';

export const AudioPlay = iconButton('AudioPlay', Icon);
