import { Back as Icon } from '../../icons/Back';
import { iconButton } from './iconButton';

export const Back = iconButton('Back', Icon);
