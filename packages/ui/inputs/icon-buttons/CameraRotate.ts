import { CameraRotate as Icon } from '../../icons/CameraRotate';
import { iconButton } from './iconButton';

export const CameraRotate = iconButton('CameraRotate', Icon);
