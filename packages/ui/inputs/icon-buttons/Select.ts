import { Check as Icon } from '../../icons/Check';
import { iconButton } from './iconButton';

export const Select = iconButton('Select', Icon);
