import { lookAtScreens } from './lookAtScreens.ts';
import { test } from './test.ts';

test.use({ manifest: 'organization' });

// What only builds with several artists have.
lookAtScreens({
  guest: [
    '/home',
    '/artist',
    '/artistSearch',
    '/artist/signUp',
    {
      path: '/artist/mailAuth',
      // From the form that the line before has opened.
      async first(page) {
        const typed = { displayName: 'Mio', accountId: 'mio_sings', email: 'mio@example.com', password: 'demo-password-1' };
        for (const [name, text] of Object.entries(typed)) await page.locator(`input[name=${name}]`).fill(text);
        await page.locator('button[type=submit]').click();
        await page.waitForURL('**/artist/mailAuth');
      },
    },
    '/artists/artist-1/home',
    '/artists/artist-1/store',
    '/artists/artist-2/store',
  ],
  rich: [
    '/home',
    '/artist',
    '/artists/artist-1/home',
    '/artists/artist-9/home',
    '/artists/artist-1/posts',
    '/settings/autoFollowSettings',
    '/artist/profileInput',
    '/events',
    '/notifications',
    '/myProfile',
    '/myCollections',
    '/events/mission',
    '/artists/artist-1/ranking',
    '/artists/artist-1/missions',
    '/artists/artist-1/trade',
    '/live/live-past',
    '/wallet',
    '/artists/artist-1/store/items/s-nft',
    '/ownedItems/plain-27/nftItems',
    '/ownedItems/plain-27/nftItems/s-plain-27-1',
  ],
  artist: [
    '/console/dashboard',
    '/console/setting/cryptcurrencyWallet',
    '/console/live/setting',
    '/console/live/live-past/finish',
    {
      path: '/console/live/on-air',
      first: (_, platform) =>
        platform.records('LiveStream', 'on-air', {
          artistId: 'artist-1',
          isPremium: false,
          status: 'live',
          createdAt: Date.now(),
          startedAt: Date.now(),
          endedAt: null,
          likeCount: 0,
          subscriberCount: 0,
          tipTotal: 0,
        }),
    },
    '/console/collections/col-nft',
    '/console/membershipExplain',
  ],
});
