/*
 * Makes the VideoPause button from the AudioPause icon, under its own key.
 */
import { AudioPause as Icon } from '../../icons/AudioPause';
import { createIconButton } from './createIconButton';

export const VideoPause = createIconButton('VideoPause', Icon);
