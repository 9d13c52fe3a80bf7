import { Slider as Icon } from '../../icons/Slider';
import { iconButton } from './iconButton';

export const Slider = iconButton('Slider', Icon);
