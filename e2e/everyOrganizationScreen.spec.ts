/*
 * Runs the shared screen checks on the organization's screens, under its manifest.
 */
import { checkScreens } from './checkScreens.ts';
import { organizationScreens } from './screens.ts';
import { test } from './test.ts';

test.use({ manifest: 'organization' });

checkScreens(organizationScreens);
