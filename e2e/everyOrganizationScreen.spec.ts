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
    '/artists/artist-1/home',
    '/artists/artist-1/store',
    '/artists/artist-2/store',
  ],
  rich: [
    '/home',
    '/artist',
    '/artists/artist-1/home',
    '/artists/artist-9/home',
    '/settings/autoFollowSettings',
    '/artist/profileInput',
    '/events',
    '/notifications',
    '/myProfile',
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
    '/console/collections/col-nft',
    '/console/membershipExplain',
  ],
});
