import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { ItemDetailCardSkeleton } from '~/features/items/shared/ItemDetailCardSkeleton';
import { ItemInformationHeader } from '~/features/items/shared/ItemInformationHeader';
import { ItemInformationSkeleton } from '~/features/items/shared/ItemInformationSkeleton';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { longText, say } from '../texts';

const front = { smallUri: picture(175, 280), mediumUri: picture(175, 280) };

const item = {
  id: 'sunset',
  title: say('海辺の夕日', 'Sunset by the sea'),
  description: longText,
  type: 'wallpaper',
  price: 300,
  purchaseLimitByUser: 2,
  rarity: { name: 'Super Rare' },
  thumbnail: { front },
  nft: { chains: [] },
};

export const Section = () => (
  <InApp>
    <Example title="ItemDetailCard, for sale" stacked>
      <ItemDetailCard userItem={{ item, serials: [] }} viewable hiddenSupplementLink hiddenPurchaseLimit={false} />
    </Example>
    <Example title="ItemDetailCard, protected by its owner" stacked>
      <ItemDetailCard userItem={{ item, isUserProtected: true, serials: [{ isProtected: false }] }} formattedSerialNumber="#12" />
    </Example>
    <Example title="ItemDetailCardSkeleton" stacked>
      <ItemDetailCardSkeleton />
    </Example>
    <Example title="ItemInformationHeader, while it loads and then" stacked>
      <ItemInformationSkeleton />
      <ItemInformationHeader item={item} number={2} user={{ id: 'me', displayName: longText }} />
    </Example>
  </InApp>
);
