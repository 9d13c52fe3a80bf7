/*
 * Shows a delivery as a truck, using Lucide's drawing of one.
 */
import drawing from 'lucide/dist/esm/icons/truck.mjs';
import { lineIcon } from './lineIcon';

export const Delivery = lineIcon(drawing);
