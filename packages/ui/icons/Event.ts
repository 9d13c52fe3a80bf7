/*
 * Lucide's `party-popper` as an icon; importing it hides the global `Event` there.
 */
import drawing from 'lucide/dist/esm/icons/party-popper.mjs';
import { lineIcon } from './lineIcon';

export const Event = lineIcon(drawing);
