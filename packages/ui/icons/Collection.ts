/*
 * Shows a collection as four tiles, using Lucide's `layout-grid` drawing.
 */
import drawing from 'lucide/dist/esm/icons/layout-grid.mjs';
import { lineIcon } from './lineIcon';

export const Collection = lineIcon(drawing);
