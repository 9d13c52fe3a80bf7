/*
 * Makes the Select button from the Check icon; the Select list is separate.
 */
import { Check as Icon } from '../../icons/Check';
import { createIconButton } from './createIconButton';

export const Select = createIconButton('Select', Icon);
