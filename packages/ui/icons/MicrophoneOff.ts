/*
 * Makes the muted microphone from Lucide's mic-off, the counterpart of MicrophoneOn.
 */
import drawing from 'lucide/dist/esm/icons/mic-off.mjs';
import { lineIcon } from './lineIcon';

export const MicrophoneOff = lineIcon(drawing);
