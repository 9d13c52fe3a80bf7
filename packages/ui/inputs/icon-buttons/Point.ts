/*
 * Makes the Point button, which also takes an optional `unique`.
 */
import { Point as Icon } from '../../icons/Point';
import { createIconButton } from './createIconButton';

export const Point = createIconButton<{ unique?: boolean }>('Point', Icon);
