/*
 * Makes the Management button; its key decides colour and accessible name.
 */
import { Management as Icon } from '../../icons/Management';
import { createIconButton } from './createIconButton';

export const Management = createIconButton('Management', Icon);
