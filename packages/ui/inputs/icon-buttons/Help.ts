/*
 * Makes the Help button, whose icon takes colour names and palette paths.
 */
import { Help as Icon } from '../../icons/Help';
import { createIconButton } from './createIconButton';

export const Help = createIconButton('Help', Icon);
