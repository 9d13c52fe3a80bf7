/*
 * Makes the Thread button; "Thread" selects its colour and accessible name.
 */
import { Thread as Icon } from '../../icons/Thread';
import { createIconButton } from './createIconButton';

export const Thread = createIconButton('Thread', Icon);
