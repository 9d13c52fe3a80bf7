/*
 * Makes the Market button; "Market" selects its colour and accessible name.
 */
import { Market as Icon } from '../../icons/Market';
import { createIconButton } from './createIconButton';

export const Market = createIconButton('Market', Icon);
