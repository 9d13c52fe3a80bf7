import { Like as Icon } from '../../icons/Like';
import { iconButton } from './iconButton';

export const Like = iconButton<{ liked?: boolean }>('Like', Icon);
