/*
 * Makes the Apple button, which also takes an optional `isDark`.
 */
import { Apple as Icon } from '../../icons/Apple';
import { createIconButton } from './createIconButton';

export const Apple = createIconButton<{ isDark?: boolean }>('Apple', Icon);
