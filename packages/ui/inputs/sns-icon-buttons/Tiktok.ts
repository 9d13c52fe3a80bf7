/*
 * Names its button "TikTok" for screen readers, though exported as Tiktok.
 */
import { Tiktok as Icon } from '../../data-display/SnsIcons';
import { createSnsIconButton } from './createSnsIconButton';

export const Tiktok = createSnsIconButton('TikTok', Icon);
