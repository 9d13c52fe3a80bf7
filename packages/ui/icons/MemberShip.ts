/*
 * Makes the membership icon from Lucide's identity card, as unfilled lines.
 */
import drawing from 'lucide/dist/esm/icons/id-card.mjs';
import { lineIcon } from './lineIcon';

export const MemberShip = lineIcon(drawing);
