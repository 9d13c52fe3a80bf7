/*
 * Makes the ReplyOff button, with a key apart from Reply.
 */
import { ReplyOff as Icon } from '../../icons/ReplyOff';
import { createIconButton } from './createIconButton';

export const ReplyOff = createIconButton('ReplyOff', Icon);
