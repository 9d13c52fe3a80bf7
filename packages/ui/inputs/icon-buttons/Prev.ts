import { Prev as Icon } from '../../icons/Prev';
import { iconButton } from './iconButton';

export const Prev = iconButton('Prev', Icon);
