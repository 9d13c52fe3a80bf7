import { MicrophoneOn as Icon } from '../../icons/MicrophoneOn';
import { createIconButton } from './createIconButton';

/** Has the colour and the accessible name of `AudioOn`. */
export const MicrophoneOn = createIconButton('AudioOn', Icon);
