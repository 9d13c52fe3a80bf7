import { Thread as Icon } from '../../icons/Thread';
import { iconButton } from './iconButton';

export const Thread = iconButton('Thread', Icon);
