/*
 * Makes the Ticket button; "Ticket" selects its colour and accessible name.
 */
import { Ticket as Icon } from '../../icons/Ticket';
import { createIconButton } from './createIconButton';

export const Ticket = createIconButton('Ticket', Icon);
