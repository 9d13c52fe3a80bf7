/*
 * Shows a feed as the familiar RSS waves, using Lucide's drawing.
 */
import drawing from 'lucide/dist/esm/icons/rss.mjs';
import { lineIcon } from './lineIcon';

export const Feed = lineIcon(drawing);
