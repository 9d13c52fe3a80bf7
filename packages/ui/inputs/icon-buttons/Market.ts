import { Market as Icon } from '../../icons/Market';
import { iconButton } from './iconButton';

export const Market = iconButton('Market', Icon);
