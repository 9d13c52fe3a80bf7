/*
 * Makes the Mission button; "Mission" selects its colour and accessible name.
 */
import { Mission as Icon } from '../../icons/Mission';
import { createIconButton } from './createIconButton';

export const Mission = createIconButton('Mission', Icon);
