/*
 * Makes the Slider button, a plain icon button and not a range input.
 */
import { Slider as Icon } from '../../icons/Slider';
import { createIconButton } from './createIconButton';

export const Slider = createIconButton('Slider', Icon);
