import { Send as Icon } from '../../icons/Send';
import { iconButton } from './iconButton';

export const Send = iconButton('Send', Icon);
