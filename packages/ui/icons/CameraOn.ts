/*
 * Lucide's video camera as an icon, the counterpart of `CameraOff`.
 */
import drawing from 'lucide/dist/esm/icons/video.mjs';
import { lineIcon } from './lineIcon';

export const CameraOn = lineIcon(drawing);
