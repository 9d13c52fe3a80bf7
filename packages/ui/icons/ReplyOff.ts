import drawing from 'lucide/dist/esm/icons/message-circle-off.mjs';
import { lineIcon } from './lineIcon';

export const ReplyOff = lineIcon(drawing);
