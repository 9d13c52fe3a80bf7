/*
 * Shows a direction as a crosshair, using Lucide's `locate-fixed` drawing.
 */
import drawing from 'lucide/dist/esm/icons/locate-fixed.mjs';
import { lineIcon } from './lineIcon';

export const Direction = lineIcon(drawing);
