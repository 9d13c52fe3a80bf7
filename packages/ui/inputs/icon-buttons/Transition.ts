/*
 * Makes the Transition button; its key decides colour and accessible name.
 */
import { Transition as Icon } from '../../icons/Transition';
import { createIconButton } from './createIconButton';

export const Transition = createIconButton('Transition', Icon);
