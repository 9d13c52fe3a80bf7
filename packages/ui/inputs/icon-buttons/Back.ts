/*
 * Makes the Back button, whose box is 30px wide by default.
 */
import { Back as Icon } from '../../icons/Back';
import { createIconButton } from './createIconButton';

export const Back = createIconButton('Back', Icon);
