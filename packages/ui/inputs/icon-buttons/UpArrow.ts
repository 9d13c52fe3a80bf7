import { UpArrow as Icon } from '../../icons/UpArrow';
import { iconButton } from './iconButton';

export const UpArrow = iconButton('UpArrow', Icon);
