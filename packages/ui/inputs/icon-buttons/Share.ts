import { Share as Icon } from '../../icons/Share';
import { iconButton } from './iconButton';

export const Share = iconButton('Share', Icon);
