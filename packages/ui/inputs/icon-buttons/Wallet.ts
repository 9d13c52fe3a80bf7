/*
 * Makes the Wallet button, whose icon doesn't follow the `color` prop.
 */
import { Wallet as Icon } from '../../icons/Wallet';
import { createIconButton } from './createIconButton';

export const Wallet = createIconButton('Wallet', Icon);
