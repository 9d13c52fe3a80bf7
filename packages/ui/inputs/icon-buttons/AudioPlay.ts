/*
 * Makes the AudioPlay button, whose large box is 52px without padding.
 */
import { AudioPlay as Icon } from '../../icons/AudioPlay';
import { createIconButton } from './createIconButton';

export const AudioPlay = createIconButton('AudioPlay', Icon);
