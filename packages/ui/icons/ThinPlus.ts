/*
 * Makes a finer Plus; a `weight` prop still overrides the 1.25 set here.
 */
import drawing from 'lucide/dist/esm/icons/plus.mjs';
import { lineIcon } from './lineIcon';

export const ThinPlus = lineIcon(drawing, { weight: 1.25 });
