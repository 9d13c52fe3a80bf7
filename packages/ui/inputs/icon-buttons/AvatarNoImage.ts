/*
 * Makes the AvatarNoImage button, drawn with the MyPage icon.
 */
import { MyPage as Icon } from '../../icons/MyPage';
import { createIconButton } from './createIconButton';

export const AvatarNoImage = createIconButton('AvatarNoImage', Icon);
