/*
 * Gives the Twitter mark a button whose label callers can override.
 */
import { Twitter as Icon } from '../../data-display/SnsIcons';
import { createSnsIconButton } from './createSnsIconButton';

export const Twitter = createSnsIconButton('Twitter', Icon);
