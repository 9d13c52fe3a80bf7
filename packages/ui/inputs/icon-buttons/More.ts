/*
 * Makes the More button, which keeps its colour beside a caller's svg styles.
 */
import { More as Icon } from '../../icons/More';
import { createIconButton } from './createIconButton';

export const More = createIconButton('More', Icon);
