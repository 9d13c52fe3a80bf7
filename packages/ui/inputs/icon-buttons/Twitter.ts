import { Twitter as Icon } from '../../icons/Twitter';
import { iconButton } from './iconButton';

export const Twitter = iconButton('Twitter', Icon);
