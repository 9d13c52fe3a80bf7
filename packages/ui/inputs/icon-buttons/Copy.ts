import { Copy as Icon } from '../../icons/Copy';
import { iconButton } from './iconButton';

export const Copy = iconButton('Copy', Icon);
