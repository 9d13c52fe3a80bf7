/*
 * Makes the MagazineOn button; its key decides colour and accessible name.
 */
import { MagazineOn as Icon } from '../../icons/MagazineOn';
import { createIconButton } from './createIconButton';

export const MagazineOn = createIconButton('MagazineOn', Icon);
