/*
 * Shows a campaign as a trophy, using Lucide's drawing of one.
 */
import drawing from 'lucide/dist/esm/icons/trophy.mjs';
import { lineIcon } from './lineIcon';

export const Campaign = lineIcon(drawing);
