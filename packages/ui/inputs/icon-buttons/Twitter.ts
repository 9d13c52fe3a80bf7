/*
 * Makes the Twitter button, which has a blue of its own.
 */
import { Twitter as Icon } from '../../icons/Twitter';
import { createIconButton } from './createIconButton';

export const Twitter = createIconButton('Twitter', Icon);
