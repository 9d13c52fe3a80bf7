import { Close as Icon } from '../../icons/Close';
import { iconButton } from './iconButton';

export const Close = iconButton('Close', Icon);
