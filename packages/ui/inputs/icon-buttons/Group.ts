import { Group as Icon } from '../../icons/Group';
import { iconButton } from './iconButton';

export const Group = iconButton('Group', Icon);
