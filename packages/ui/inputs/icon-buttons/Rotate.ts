/*
 * Makes the Rotate button; CameraRotate has its own icon and key.
 */
import { Rotate as Icon } from '../../icons/Rotate';
import { createIconButton } from './createIconButton';

export const Rotate = createIconButton('Rotate', Icon);
