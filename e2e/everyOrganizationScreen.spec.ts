import { lookAtScreens } from './lookAtScreens.ts';
import { organizationScreens } from './screens.ts';
import { test } from './test.ts';

test.use({ manifest: 'organization' });

lookAtScreens(organizationScreens);
