import drawing from 'lucide/dist/esm/icons/message-circle-more.mjs';
import { lineIcon } from './lineIcon';

export const Reply = lineIcon(drawing);
