import { Mission as Icon } from '../../icons/Mission';
import { iconButton } from './iconButton';

export const Mission = iconButton('Mission', Icon);
