/*
 * Makes the Reply button, with a key apart from ReplyOff.
 */
import { Reply as Icon } from '../../icons/Reply';
import { createIconButton } from './createIconButton';

export const Reply = createIconButton('Reply', Icon);
