import { AudioOn as Icon } from '../../icons/AudioOn';
import { iconButton } from './iconButton';

export const AudioOn = iconButton('AudioOn', Icon);
