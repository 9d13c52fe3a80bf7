import { Wallet as Icon } from '../../icons/Wallet';
import { iconButton } from './iconButton';

export const Wallet = iconButton('Wallet', Icon);
