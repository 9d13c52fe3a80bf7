import { Video as Icon } from '../../icons/Video';
import { iconButton } from './iconButton';

export const Video = iconButton('Video', Icon);
