/*
 * Makes the AudioPause button; VideoPause draws the same icon.
 */
import { AudioPause as Icon } from '../../icons/AudioPause';
import { createIconButton } from './createIconButton';

export const AudioPause = createIconButton('AudioPause', Icon);
