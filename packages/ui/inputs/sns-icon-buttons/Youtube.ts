import { Youtube as Icon } from '../../data-display/SnsIcons';
import { snsIconButton } from './snsIconButton';

export const Youtube = snsIconButton('YouTube', Icon);
