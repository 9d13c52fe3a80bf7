/*
 * Makes an icon of Lucide's `square-user-round`, a person in a square frame.
 */
import drawing from 'lucide/dist/esm/icons/square-user-round.mjs';
import { lineIcon } from './lineIcon';

export const Avatar = lineIcon(drawing);
