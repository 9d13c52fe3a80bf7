/*
 * Makes the Trash button; "Trash" selects its colour and accessible name.
 */
import { Trash as Icon } from '../../icons/Trash';
import { createIconButton } from './createIconButton';

export const Trash = createIconButton('Trash', Icon);
