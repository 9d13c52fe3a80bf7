import { Background as Icon } from '../../icons/Background';
import { iconButton } from './iconButton';

export const Background = iconButton('Background', Icon);
