/*
 * Makes the Share button; "Share" selects its colour and accessible name.
 */
import { Share as Icon } from '../../icons/Share';
import { createIconButton } from './createIconButton';

export const Share = createIconButton('Share', Icon);
