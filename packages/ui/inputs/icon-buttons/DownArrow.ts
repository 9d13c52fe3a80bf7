/*
 * Makes the DownArrow button; Open draws the same icon.
 */
import { DownArrow as Icon } from '../../icons/DownArrow';
import { createIconButton } from './createIconButton';

export const DownArrow = createIconButton('DownArrow', Icon);
