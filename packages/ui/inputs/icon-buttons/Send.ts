/*
 * Makes the Send button; "Send" selects its colour and accessible name.
 */
import { Send as Icon } from '../../icons/Send';
import { createIconButton } from './createIconButton';

export const Send = createIconButton('Send', Icon);
