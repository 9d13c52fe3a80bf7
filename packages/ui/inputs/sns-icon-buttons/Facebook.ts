/*
 * Binds the Facebook mark to a fixed, untranslated accessible name.
 */
import { Facebook as Icon } from '../../data-display/SnsIcons';
import { createSnsIconButton } from './createSnsIconButton';

export const Facebook = createSnsIconButton('Facebook', Icon);
