/*
 * Makes this icon from Lucide's file with a badge, not an arrow.
 */
import drawing from 'lucide/dist/esm/icons/file-badge.mjs';
import { lineIcon } from './lineIcon';

export const Right = lineIcon(drawing);
