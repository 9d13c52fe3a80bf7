import { Instagram as Icon } from '../../data-display/SnsIcons';
import { snsIconButton } from './snsIconButton';

export const Instagram = snsIconButton('Instagram', Icon);
