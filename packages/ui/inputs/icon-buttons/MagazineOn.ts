import { MagazineOn as Icon } from '../../icons/MagazineOn';
import { iconButton } from './iconButton';

export const MagazineOn = iconButton('MagazineOn', Icon);
