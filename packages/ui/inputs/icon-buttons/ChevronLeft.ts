/*
 * Makes the ChevronLeft button, with a name apart from Prev.
 */
import { ChevronLeft as Icon } from '../../icons/ChevronLeft';
import { createIconButton } from './createIconButton';

export const ChevronLeft = createIconButton('ChevronLeft', Icon);
