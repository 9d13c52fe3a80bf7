/*
 * Makes the Home button; "Home" selects its colour and accessible name.
 */
import { Home as Icon } from '../../icons/Home';
import { createIconButton } from './createIconButton';

export const Home = createIconButton('Home', Icon);
