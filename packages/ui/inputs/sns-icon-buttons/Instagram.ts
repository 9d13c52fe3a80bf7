/*
 * Makes the Instagram button once, at import, as one stable component.
 */
import { Instagram as Icon } from '../../data-display/SnsIcons';
import { createSnsIconButton } from './createSnsIconButton';

export const Instagram = createSnsIconButton('Instagram', Icon);
