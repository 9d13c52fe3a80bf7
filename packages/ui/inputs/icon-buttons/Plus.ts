/*
 * Makes the Plus button; ThinPlus has its own icon and key.
 */
import { Plus as Icon } from '../../icons/Plus';
import { createIconButton } from './createIconButton';

export const Plus = createIconButton('Plus', Icon);
