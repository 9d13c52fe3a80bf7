import { CameraOff as Icon } from '../../icons/CameraOff';
import { iconButton } from './iconButton';

export const CameraOff = iconButton('CameraOff', Icon);
