import { ChevronRight as Icon } from '../../icons/ChevronRight';
import { iconButton } from './iconButton';

export const ChevronRight = iconButton('ChevronRight', Icon);
