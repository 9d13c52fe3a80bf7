import { CameraOn as Icon } from '../../icons/CameraOn';
import { iconButton } from './iconButton';

export const CameraOn = iconButton('CameraOn', Icon);
