import { Twitter as Icon } from '../../data-display/SnsIcons';
import { snsIconButton } from './snsIconButton';

export const Twitter = snsIconButton('Twitter', Icon);
