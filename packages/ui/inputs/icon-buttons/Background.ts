/*
 * Makes the Background button; its key decides colour and accessible name.
 */
import { Background as Icon } from '../../icons/Background';
import { createIconButton } from './createIconButton';

export const Background = createIconButton('Background', Icon);
