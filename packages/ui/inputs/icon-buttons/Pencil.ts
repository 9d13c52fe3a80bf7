import { Pencil as Icon } from '../../icons/Pencil';
import { iconButton } from './iconButton';

export const Pencil = iconButton('Pencil', Icon);
