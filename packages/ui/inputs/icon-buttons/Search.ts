/*
 * Makes the Search button, not to be confused with the Search field.
 */
import { Search as Icon } from '../../icons/Search';
import { createIconButton } from './createIconButton';

export const Search = createIconButton('Search', Icon);
