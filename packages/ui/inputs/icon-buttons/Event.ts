import { Event as Icon } from '../../icons/Event';
import { iconButton } from './iconButton';

export const Event = iconButton('Event', Icon);
