/*
 * Makes the Zoom button; "Zoom" selects its colour and accessible name.
 */
import { Zoom as Icon } from '../../icons/Zoom';
import { createIconButton } from './createIconButton';

export const Zoom = createIconButton('Zoom', Icon);
