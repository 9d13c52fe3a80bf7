/*
 * Makes the CameraOn button, with a key apart from CameraOff.
 */
import { CameraOn as Icon } from '../../icons/CameraOn';
import { createIconButton } from './createIconButton';

export const CameraOn = createIconButton('CameraOn', Icon);
