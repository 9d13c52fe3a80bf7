import { MicrophoneOff as Icon } from '../../icons/MicrophoneOff';
import { createIconButton } from './createIconButton';

/** Has the colour and the accessible name of `AudioOff`. */
export const MicrophoneOff = createIconButton('AudioOff', Icon);
