import { Direction as Icon } from '../../icons/Direction';
import { iconButton } from './iconButton';

export const Direction = iconButton('Direction', Icon);
