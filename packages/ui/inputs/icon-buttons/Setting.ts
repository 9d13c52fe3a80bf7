/*
 * Makes the Setting button; "Setting" selects its colour and accessible name.
 */
import { Setting as Icon } from '../../icons/Setting';
import { createIconButton } from './createIconButton';

export const Setting = createIconButton('Setting', Icon);
