import { Trash as Icon } from '../../icons/Trash';
import { iconButton } from './iconButton';

export const Trash = iconButton('Trash', Icon);
