import { Tiktok as Icon } from '../../data-display/SnsIcons';
import { snsIconButton } from './snsIconButton';

export const Tiktok = snsIconButton('TikTok', Icon);
