/*
 * Makes the AudioOn button; MicrophoneOn uses the same key, "AudioOn".
 */
import { AudioOn as Icon } from '../../icons/AudioOn';
import { createIconButton } from './createIconButton';

export const AudioOn = createIconButton('AudioOn', Icon);
