import { ChevronLeft as Icon } from '../../icons/ChevronLeft';
import { iconButton } from './iconButton';

export const ChevronLeft = iconButton('ChevronLeft', Icon);
