/*
 * Makes the OwnedItems button; its key decides colour and accessible name.
 */
import { OwnedItems as Icon } from '../../icons/OwnedItems';
import { createIconButton } from './createIconButton';

export const OwnedItems = createIconButton('OwnedItems', Icon);
