/*
 * Makes the Open button from the DownArrow icon, under its own key.
 */
import { DownArrow as Icon } from '../../icons/DownArrow';
import { createIconButton } from './createIconButton';

export const Open = createIconButton('Open', Icon);
