import { Reply as Icon } from '../../icons/Reply';
import { iconButton } from './iconButton';

export const Reply = iconButton('Reply', Icon);
