/*
 * Makes the Group button; "Group" selects its colour and accessible name.
 */
import { Group as Icon } from '../../icons/Group';
import { createIconButton } from './createIconButton';

export const Group = createIconButton('Group', Icon);
