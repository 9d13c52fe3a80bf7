/*
 * Lucide's crossed-out video camera as an icon, the counterpart of `CameraOn`.
 */
import drawing from 'lucide/dist/esm/icons/video-off.mjs';
import { lineIcon } from './lineIcon';

export const CameraOff = lineIcon(drawing);
