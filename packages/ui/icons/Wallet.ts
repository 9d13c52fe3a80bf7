/*
 * Makes the wallet icon from Lucide's drawing of the same name.
 */
import drawing from 'lucide/dist/esm/icons/wallet.mjs';
import { lineIcon } from './lineIcon';

export const Wallet = lineIcon(drawing);
