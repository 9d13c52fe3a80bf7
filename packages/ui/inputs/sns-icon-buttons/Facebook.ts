import { Facebook as Icon } from '../../data-display/SnsIcons';
import { snsIconButton } from './snsIconButton';

export const Facebook = snsIconButton('Facebook', Icon);
