/*
 * Shows a group as several people, using Lucide's `users-round` drawing.
 */
import drawing from 'lucide/dist/esm/icons/users-round.mjs';
import { lineIcon } from './lineIcon';

export const Group = lineIcon(drawing);
