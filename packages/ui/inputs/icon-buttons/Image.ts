/*
 * Makes the Image button; imported by name, it hides the browser's Image.
 */
import { Image as Icon } from '../../icons/Image';
import { createIconButton } from './createIconButton';

export const Image = createIconButton('Image', Icon);
