/*
 * Exports as Youtube a button that is announced as "YouTube".
 */
import { Youtube as Icon } from '../../data-display/SnsIcons';
import { createSnsIconButton } from './createSnsIconButton';

export const Youtube = createSnsIconButton('YouTube', Icon);
