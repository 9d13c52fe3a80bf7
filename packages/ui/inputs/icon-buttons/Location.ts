import { Location as Icon } from '../../icons/Location';
import { iconButton } from './iconButton';

export const Location = iconButton('Location', Icon);
