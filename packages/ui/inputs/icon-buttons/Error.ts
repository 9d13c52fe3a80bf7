/*
 * Makes the Error button; imported by name, it hides JavaScript's own Error.
 */
import { Error as Icon } from '../../icons/Error';
import { createIconButton } from './createIconButton';

export const Error = createIconButton('Error', Icon);
