/*
 * Makes the Next button; "Next" selects its colour and accessible name.
 */
import { Next as Icon } from '../../icons/Next';
import { createIconButton } from './createIconButton';

export const Next = createIconButton('Next', Icon);
