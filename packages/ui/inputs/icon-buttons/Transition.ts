import { Transition as Icon } from '../../icons/Transition';
import { iconButton } from './iconButton';

export const Transition = iconButton('Transition', Icon);
