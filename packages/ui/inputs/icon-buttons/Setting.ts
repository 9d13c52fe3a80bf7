import { Setting as Icon } from '../../icons/Setting';
import { iconButton } from './iconButton';

export const Setting = iconButton('Setting', Icon);
