import { Help as Icon } from '../../icons/Help';
import { iconButton } from './iconButton';

export const Help = iconButton('Help', Icon);
