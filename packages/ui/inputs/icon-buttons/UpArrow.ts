/*
 * Makes the UpArrow button; DownArrow has its own icon and key.
 */
import { UpArrow as Icon } from '../../icons/UpArrow';
import { createIconButton } from './createIconButton';

export const UpArrow = createIconButton('UpArrow', Icon);
