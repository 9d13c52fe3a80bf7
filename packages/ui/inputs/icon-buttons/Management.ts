import { Management as Icon } from '../../icons/Management';
import { iconButton } from './iconButton';

export const Management = iconButton('Management', Icon);
