import { Menu as Icon } from '../../icons/Menu';
import { iconButton } from './iconButton';

export const Menu = iconButton('Menu', Icon);
