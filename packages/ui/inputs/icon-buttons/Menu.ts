/*
 * Makes the Menu button; "Menu" selects its colour and accessible name.
 */
import { Menu as Icon } from '../../icons/Menu';
import { createIconButton } from './createIconButton';

export const Menu = createIconButton('Menu', Icon);
