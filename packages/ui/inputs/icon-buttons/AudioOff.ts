import { AudioOff as Icon } from '../../icons/AudioOff';
import { iconButton } from './iconButton';

export const AudioOff = iconButton('AudioOff', Icon);
