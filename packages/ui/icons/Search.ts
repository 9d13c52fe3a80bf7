/*
 * Makes the search icon from Lucide's magnifying glass, as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/search.mjs';
import { lineIcon } from './lineIcon';

export const Search = lineIcon(drawing);
