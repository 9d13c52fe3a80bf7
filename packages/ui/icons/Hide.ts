/*
 * Lucide's crossed-out eye as an icon, the counterpart of `Display`.
 */
import drawing from 'lucide/dist/esm/icons/eye-off.mjs';
import { lineIcon } from './lineIcon';

export const Hide = lineIcon(drawing);
