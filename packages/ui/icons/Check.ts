/*
 * Lucide's bare check mark as an icon; `CheckCircle` has a ring.
 */
import drawing from 'lucide/dist/esm/icons/check.mjs';
import { lineIcon } from './lineIcon';

export const Check = lineIcon(drawing);
