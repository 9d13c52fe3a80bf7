import { Info as Icon } from '../../icons/Info';
import { iconButton } from './iconButton';

export const Info = iconButton('Info', Icon);
