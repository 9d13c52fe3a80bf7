/*
 * Makes the purchase history icon from Lucide's receipt with text lines.
 */
import drawing from 'lucide/dist/esm/icons/receipt-text.mjs';
import { lineIcon } from './lineIcon';

export const PurchaseHistory = lineIcon(drawing);
