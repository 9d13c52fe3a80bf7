import { DownArrow as Icon } from '../../icons/DownArrow';
import { iconButton } from './iconButton';

export const Open = iconButton('Open', Icon);
