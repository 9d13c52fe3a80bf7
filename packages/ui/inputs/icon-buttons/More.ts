import { More as Icon } from '../../icons/More';
import { iconButton } from './iconButton';

export const More = iconButton('More', Icon);
