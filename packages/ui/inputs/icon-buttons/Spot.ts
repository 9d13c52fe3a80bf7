/*
 * Makes the Spot button; "Spot" selects its colour and accessible name.
 */
import { Spot as Icon } from '../../icons/Spot';
import { createIconButton } from './createIconButton';

export const Spot = createIconButton('Spot', Icon);
