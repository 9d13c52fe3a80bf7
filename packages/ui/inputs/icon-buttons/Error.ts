import { Error as Icon } from '../../icons/Error';
import { iconButton } from './iconButton';

export const Error = iconButton('Error', Icon);
