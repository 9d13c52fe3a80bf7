/*
 * Makes the Location button; its key decides colour and accessible name.
 */
import { Location as Icon } from '../../icons/Location';
import { createIconButton } from './createIconButton';

export const Location = createIconButton('Location', Icon);
