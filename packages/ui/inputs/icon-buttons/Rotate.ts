import { Rotate as Icon } from '../../icons/Rotate';
import { iconButton } from './iconButton';

export const Rotate = iconButton('Rotate', Icon);
