/*
 * Makes the counterpart of Reply from Lucide's crossed-out square speech bubble.
 */
import drawing from 'lucide/dist/esm/icons/message-square-off.mjs';
import { lineIcon } from './lineIcon';

export const ReplyOff = lineIcon(drawing);
