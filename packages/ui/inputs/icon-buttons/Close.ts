/*
 * Makes the Close button, which has the theme's icon colour by default.
 */
import { Close as Icon } from '../../icons/Close';
import { createIconButton } from './createIconButton';

export const Close = createIconButton('Close', Icon);
