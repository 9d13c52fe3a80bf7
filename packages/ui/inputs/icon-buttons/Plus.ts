import { Plus as Icon } from '../../icons/Plus';
import { iconButton } from './iconButton';

export const Plus = iconButton('Plus', Icon);
