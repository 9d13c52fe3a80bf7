/*
 * Makes the Pencil button, which is white unless told otherwise.
 */
import { Pencil as Icon } from '../../icons/Pencil';
import { createIconButton } from './createIconButton';

export const Pencil = createIconButton('Pencil', Icon);
