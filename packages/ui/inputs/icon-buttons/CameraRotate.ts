/*
 * Makes the CameraRotate button; Rotate has its own icon and key.
 */
import { CameraRotate as Icon } from '../../icons/CameraRotate';
import { createIconButton } from './createIconButton';

export const CameraRotate = createIconButton('CameraRotate', Icon);
