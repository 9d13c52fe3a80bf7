/*
 * Makes the menu icon from Lucide's drawing of the same name.
 */
import drawing from 'lucide/dist/esm/icons/menu.mjs';
import { lineIcon } from './lineIcon';

export const Menu = lineIcon(drawing);
