/*
 * Makes the protection icon from Lucide's shield with a check mark.
 */
import drawing from 'lucide/dist/esm/icons/shield-check.mjs';
import { lineIcon } from './lineIcon';

export const Protect = lineIcon(drawing);
