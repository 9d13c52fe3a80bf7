/*
 * Makes the Direction button; "Direction" selects its colour and accessible name.
 */
import { Direction as Icon } from '../../icons/Direction';
import { createIconButton } from './createIconButton';

export const Direction = createIconButton('Direction', Icon);
