import { lookAtScreens } from './lookAtScreens.ts';
import { test } from './test.ts';

test.use({ manifest: 'organization' });

// What only builds with several artists have.
lookAtScreens({
  guest: ['/artist/signUp'],
  rich: ['/settings/autoFollowSettings', '/artist/profileInput'],
});
