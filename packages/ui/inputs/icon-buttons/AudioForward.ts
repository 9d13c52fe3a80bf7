import { AudioForward as Icon } from '../../icons/AudioForward';
import { iconButton } from './iconButton';

export const AudioForward = iconButton('AudioForward', Icon);
