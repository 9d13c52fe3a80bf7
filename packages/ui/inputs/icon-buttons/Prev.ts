/*
 * Makes the Prev button; "Prev" selects its colour and accessible name.
 */
import { Prev as Icon } from '../../icons/Prev';
import { createIconButton } from './createIconButton';

export const Prev = createIconButton('Prev', Icon);
