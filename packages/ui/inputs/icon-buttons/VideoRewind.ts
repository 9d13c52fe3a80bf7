/*
 * Makes the VideoRewind button from the AudioRewind icon, under its own key.
 */
import { AudioRewind as Icon } from '../../icons/AudioRewind';
import { createIconButton } from './createIconButton';

export const VideoRewind = createIconButton('VideoRewind', Icon);
