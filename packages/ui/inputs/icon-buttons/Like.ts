/*
 * Makes the Like button, whose icon changes colour when `liked` is set.
 */
import { Like as Icon } from '../../icons/Like';
import { createIconButton } from './createIconButton';

export const Like = createIconButton<{ liked?: boolean }>('Like', Icon);
