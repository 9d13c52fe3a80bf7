/*
 * Makes the slider icon from Lucide's horizontal sliders, as plain lines.
 */
import drawing from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import { lineIcon } from './lineIcon';

export const Slider = lineIcon(drawing);
