/*
 * Makes the Avatar button; AvatarNoImage has another icon and key.
 */
import { Avatar as Icon } from '../../icons/Avatar';
import { createIconButton } from './createIconButton';

export const Avatar = createIconButton('Avatar', Icon);
