/*
 * Makes the ChevronRight button, with a name apart from Next.
 */
import { ChevronRight as Icon } from '../../icons/ChevronRight';
import { createIconButton } from './createIconButton';

export const ChevronRight = createIconButton('ChevronRight', Icon);
