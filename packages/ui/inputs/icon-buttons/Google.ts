import { Google as Icon } from '../../icons/Google';
import { iconButton } from './iconButton';

export const Google = iconButton('Google', Icon);
