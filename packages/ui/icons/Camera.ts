/*
 * Lucide's photo camera as an icon; `CameraOn` and `CameraOff` show video cameras.
 */
import drawing from 'lucide/dist/esm/icons/camera.mjs';
import { lineIcon } from './lineIcon';

export const Camera = lineIcon(drawing);
