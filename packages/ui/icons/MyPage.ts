/*
 * Makes the my-page icon from Lucide's user in a circle, unfilled.
 */
import drawing from 'lucide/dist/esm/icons/circle-user-round.mjs';
import { lineIcon } from './lineIcon';

export const MyPage = lineIcon(drawing);
