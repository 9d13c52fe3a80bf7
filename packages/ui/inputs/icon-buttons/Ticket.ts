import { Ticket as Icon } from '../../icons/Ticket';
import { iconButton } from './iconButton';

export const Ticket = iconButton('Ticket', Icon);
