import { Apple as Icon } from '../../icons/Apple';
import { iconButton } from './iconButton';

export const Apple = iconButton<{ isDark?: boolean }>('Apple', Icon);
