/*
 * Makes the new-window icon from Lucide's external-link, a box with an arrow.
 */
import drawing from 'lucide/dist/esm/icons/external-link.mjs';
import { lineIcon } from './lineIcon';

export const Window = lineIcon(drawing);
