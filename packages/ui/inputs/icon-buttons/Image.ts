import { Image as Icon } from '../../icons/Image';
import { iconButton } from './iconButton';

export const Image = iconButton('Image', Icon);
