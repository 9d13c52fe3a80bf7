import { ThinPlus as Icon } from '../../icons/ThinPlus';
import { iconButton } from './iconButton';

export const ThinPlus = iconButton('ThinPlus', Icon);
