/*
 * Shows home as a house, using Lucide's drawing of one.
 */
import drawing from 'lucide/dist/esm/icons/house.mjs';
import { lineIcon } from './lineIcon';

export const Home = lineIcon(drawing);
