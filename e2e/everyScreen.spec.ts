import { lookAtScreens } from './lookAtScreens.ts';
import { screens } from './screens.ts';

lookAtScreens(screens);
