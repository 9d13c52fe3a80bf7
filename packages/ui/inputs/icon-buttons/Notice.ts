import { Notice as Icon } from '../../icons/Notice';
import { iconButton } from './iconButton';

export const Notice = iconButton('Notice', Icon);
