import { Point as Icon } from '../../icons/Point';
import { iconButton } from './iconButton';

export const Point = iconButton<{ unique?: boolean }>('Point', Icon);
