import { AudioRewind as Icon } from '../../icons/AudioRewind';
import { iconButton } from './iconButton';

export const VideoRewind = iconButton('VideoRewind', Icon);
