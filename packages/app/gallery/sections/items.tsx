/*
 * Shows the cards, skeletons and tiles used for items, the store and rankings, fed with made-up
 * data and rendered beneath InApp. One item object runs through nearly all the examples, so the
 * differences on the page come from the props around it. Skeletons stand next to the component
 * they stand in for, which makes a mismatch in size easy to see.
 */
import Box from '@mui/material/Box';
import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { ItemDetailCardSkeleton } from '~/features/items/shared/ItemDetailCardSkeleton';
import { ItemInformationHeader } from '~/features/items/shared/ItemInformationHeader';
import { ItemInformationSkeleton } from '~/features/items/shared/ItemInformationSkeleton';
import { itemGrid } from '~/features/items/shared/itemGrid';
import { WallpaperClearTile } from '~/features/profiles/shared/customProfile/WallpaperClearTile';
import { WallpaperTileOverlayLabel } from '~/features/profiles/shared/customProfile/WallpaperTileOverlayLabel';
import { RankingRowClickArea } from '~/features/rankings/ArtistRanking/RankingRowClickArea';
import { RankingRowSkeleton } from '~/features/rankings/ArtistRanking/RankingRowSkeleton';
import { StoreItemCard, StoreItemCardSkeleton } from '~/features/store/shared/StoreItemCard';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { localize, longText } from '../texts';

/**
 * The same picture serves both sizes, so the examples look alike whichever one a component picks.
 */
const front = { smallUri: picture(175, 280), mediumUri: picture(175, 280) };

/**
 * Shared by several components, so it has to satisfy them all, and a changed member shows in many
 * places. Leave the object itself as it is: the first store card spreads it into a new one to add
 * 10 issued and 1 purchased, while the small card beside it gets the plain item without those
 * numbers.
 */
const item = {
  id: 'sunset',
  title: localize('海辺の夕日', 'Sunset by the sea'),
  description: longText,
  type: 'wallpaper',
  price: 300,
  purchaseLimitByUser: 2,
  rarity: { name: 'Super Rare' },
  thumbnail: { front },
  nft: { chains: [] },
};

/**
 * Both ranking rows use this style and the same href. Only the clickable prop differs, and that is
 * what makes the first one a link.
 */
const rankingRow = { width: '100%', height: 60, mb: 2, borderRadius: 1, bgcolor: 'grey.50' };

/**
 * The second detail card is protected by its owner while its only serial is not, which shows that
 * the two flags are separate. The tiles get empty click handlers because the selection is fixed by
 * their props. The box around the overlay label is positioned relative and has a minimum height,
 * so that a label placed absolutely is held inside it and has room to show.
 */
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
    <Example title="StoreItemCard, with few left, small, and while it loads" stacked>
      <Box {...itemGrid}>
        <StoreItemCard artistId="me" item={{ ...item, issuedNumber: 10, purchasedNumber: 1 }} />
        <StoreItemCard artistId="me" item={item} size="small" />
        <StoreItemCardSkeleton />
      </Box>
    </Example>
    <Example title="RankingRowClickArea, with and without its link, and RankingRowSkeleton" stacked>
      <RankingRowClickArea clickable href="#items" sx={rankingRow}>
        {item.title}
      </RankingRowClickArea>
      <RankingRowClickArea href="#items" sx={rankingRow}>
        {item.title}
      </RankingRowClickArea>
      <RankingRowSkeleton />
    </Example>
    <Example title="WallpaperClearTile and WallpaperTileOverlayLabel" stacked>
      <Box {...itemGrid}>
        <WallpaperClearTile selected onClick={() => {}} />
        <WallpaperClearTile selected={false} onClick={() => {}} />
        <Box sx={{ position: 'relative', minHeight: 70 }}>
          <WallpaperTileOverlayLabel text={localize('選択中', 'Selected')} sx={{ bgcolor: 'grey.50', opacity: 0.8 }} />
        </Box>
      </Box>
    </Example>
  </InApp>
);
