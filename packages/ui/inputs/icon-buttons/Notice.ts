/*
 * Makes the Notice button, which follows the surrounding text colour by default.
 */
import { Notice as Icon } from '../../icons/Notice';
import { createIconButton } from './createIconButton';

export const Notice = createIconButton('Notice', Icon);
