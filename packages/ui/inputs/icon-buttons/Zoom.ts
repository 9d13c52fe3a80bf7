import { Zoom as Icon } from '../../icons/Zoom';
import { iconButton } from './iconButton';

export const Zoom = iconButton('Zoom', Icon);
