/*
 * Makes an icon component of Lucide's `switch-camera`, a camera with turning arrows.
 */
import drawing from 'lucide/dist/esm/icons/switch-camera.mjs';
import { lineIcon } from './lineIcon';

export const CameraRotate = lineIcon(drawing);
