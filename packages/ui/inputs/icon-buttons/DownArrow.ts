import { DownArrow as Icon } from '../../icons/DownArrow';
import { iconButton } from './iconButton';

export const DownArrow = iconButton('DownArrow', Icon);
