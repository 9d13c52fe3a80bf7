/*
 * Makes the CameraOff button, with a key apart from CameraOn.
 */
import { CameraOff as Icon } from '../../icons/CameraOff';
import { createIconButton } from './createIconButton';

export const CameraOff = createIconButton('CameraOff', Icon);
