import { MyPage as Icon } from '../../icons/MyPage';
import { iconButton } from './iconButton';

export const AvatarNoImage = iconButton('AvatarNoImage', Icon);
