/*
 * Makes the VideoForward button from the AudioForward icon, under its own key.
 */
import { AudioForward as Icon } from '../../icons/AudioForward';
import { createIconButton } from './createIconButton';

export const VideoForward = createIconButton('VideoForward', Icon);
