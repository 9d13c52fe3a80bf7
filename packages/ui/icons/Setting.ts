/*
 * Makes the settings icon from Lucide's gear, drawn as an outline.
 */
import drawing from 'lucide/dist/esm/icons/settings.mjs';
import { lineIcon } from './lineIcon';

export const Setting = lineIcon(drawing);
