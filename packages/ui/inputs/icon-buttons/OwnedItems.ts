import { OwnedItems as Icon } from '../../icons/OwnedItems';
import { iconButton } from './iconButton';

export const OwnedItems = iconButton('OwnedItems', Icon);
