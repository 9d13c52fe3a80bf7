import { Next as Icon } from '../../icons/Next';
import { iconButton } from './iconButton';

export const Next = iconButton('Next', Icon);
