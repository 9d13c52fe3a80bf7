/*
 * Makes the Copy button; "Copy" selects its colour and accessible name.
 */
import { Copy as Icon } from '../../icons/Copy';
import { createIconButton } from './createIconButton';

export const Copy = createIconButton('Copy', Icon);
