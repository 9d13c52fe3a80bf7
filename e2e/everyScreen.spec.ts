/*
 * Runs the shared screen checks on the list in `screens`.
 */
import { checkScreens } from './checkScreens.ts';
import { screens } from './screens.ts';

checkScreens(screens);
