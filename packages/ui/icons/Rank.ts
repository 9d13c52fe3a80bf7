/*
 * Makes a solid crown: `solid` fills Lucide's shapes with the current colour.
 */
import drawing from 'lucide/dist/esm/icons/crown.mjs';
import { lineIcon } from './lineIcon';

export const Rank = lineIcon(drawing, { solid: true });
