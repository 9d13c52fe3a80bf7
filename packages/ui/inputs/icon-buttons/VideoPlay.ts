/*
 * Draws the VideoPlay button with the icon that AudioPlay has too.
 */
import { AudioPlay as Icon } from '../../icons/AudioPlay';
import { iconButton } from './iconButton';

export const VideoPlay = iconButton('VideoPlay', Icon);
