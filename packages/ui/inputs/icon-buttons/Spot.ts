import { Spot as Icon } from '../../icons/Spot';
import { iconButton } from './iconButton';

export const Spot = iconButton('Spot', Icon);
