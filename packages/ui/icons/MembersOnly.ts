/*
 * Makes the members-only icon from Lucide's gem, as outlines without a fill.
 */
import drawing from 'lucide/dist/esm/icons/gem.mjs';
import { lineIcon } from './lineIcon';

export const MembersOnly = lineIcon(drawing);
