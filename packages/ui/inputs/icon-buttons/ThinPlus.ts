/*
 * Makes the ThinPlus button; Plus has its own icon and key.
 */
import { ThinPlus as Icon } from '../../icons/ThinPlus';
import { createIconButton } from './createIconButton';

export const ThinPlus = createIconButton('ThinPlus', Icon);
