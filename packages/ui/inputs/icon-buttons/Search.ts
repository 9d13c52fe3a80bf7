import { Search as Icon } from '../../icons/Search';
import { iconButton } from './iconButton';

export const Search = iconButton('Search', Icon);
