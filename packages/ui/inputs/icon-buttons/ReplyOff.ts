import { ReplyOff as Icon } from '../../icons/ReplyOff';
import { iconButton } from './iconButton';

export const ReplyOff = iconButton('ReplyOff', Icon);
