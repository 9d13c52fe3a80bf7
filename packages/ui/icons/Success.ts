/*
 * Makes the success icon from Lucide's badge with a check mark.
 */
import drawing from 'lucide/dist/esm/icons/badge-check.mjs';
import { lineIcon } from './lineIcon';

export const Success = lineIcon(drawing);
