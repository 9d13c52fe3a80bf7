/*
 * Makes the AudioOff button; MicrophoneOff uses the same key, "AudioOff".
 */
import { AudioOff as Icon } from '../../icons/AudioOff';
import { createIconButton } from './createIconButton';

export const AudioOff = createIconButton('AudioOff', Icon);
