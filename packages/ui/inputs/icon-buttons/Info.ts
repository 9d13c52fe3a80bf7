/*
 * Makes the Info button; "Info" selects its colour and accessible name.
 */
import { Info as Icon } from '../../icons/Info';
import { createIconButton } from './createIconButton';

export const Info = createIconButton('Info', Icon);
