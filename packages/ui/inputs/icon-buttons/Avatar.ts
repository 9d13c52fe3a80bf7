import { Avatar as Icon } from '../../icons/Avatar';
import { iconButton } from './iconButton';

export const Avatar = iconButton('Avatar', Icon);
