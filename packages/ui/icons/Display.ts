/*
 * Lucide's open eye as an icon, the counterpart of `Hide`.
 */
import drawing from 'lucide/dist/esm/icons/eye.mjs';
import { lineIcon } from './lineIcon';

export const Display = lineIcon(drawing);
