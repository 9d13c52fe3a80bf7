/*
 * Makes the AudioForward button; VideoForward draws the same icon.
 */
import { AudioForward as Icon } from '../../icons/AudioForward';
import { createIconButton } from './createIconButton';

export const AudioForward = createIconButton('AudioForward', Icon);
