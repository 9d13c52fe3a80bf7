/*
 * Shows an artist as a microphone, using Lucide's `mic-vocal` drawing.
 */
import drawing from 'lucide/dist/esm/icons/mic-vocal.mjs';
import { lineIcon } from './lineIcon';

export const Artist = lineIcon(drawing);
