/*
 * Makes the Google button; its key decides colour and accessible name.
 */
import { Google as Icon } from '../../icons/Google';
import { createIconButton } from './createIconButton';

export const Google = createIconButton('Google', Icon);
