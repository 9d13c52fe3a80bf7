/*
 * Makes the Event button; imported by name, it hides the DOM's Event.
 */
import { Event as Icon } from '../../icons/Event';
import { createIconButton } from './createIconButton';

export const Event = createIconButton('Event', Icon);
