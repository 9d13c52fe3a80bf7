/*
 * Makes the live microphone from Lucide's mic, the counterpart of MicrophoneOff.
 */
import drawing from 'lucide/dist/esm/icons/mic.mjs';
import { lineIcon } from './lineIcon';

export const MicrophoneOn = lineIcon(drawing);
