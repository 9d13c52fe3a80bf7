import { Home as Icon } from '../../icons/Home';
import { iconButton } from './iconButton';

export const Home = iconButton('Home', Icon);
