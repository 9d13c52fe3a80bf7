/*
 * Shows swipeable tabs and the artist ranking card with fixed data. The tabs are controlled from
 * here, while the cards cover a ranked artist, one without a rank and the loading state.
 */
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { SwipeableTabs } from '~/core/widgets/SwipeableTabs';
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '~/features/rankings/shared/ArtistRankingCard';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { localize, longText } from '../texts';

function Tabs() {
  // One array makes both the tab labels and the panels, so the two match by position; index 0 is
  // the month.
  const labels = [localize('月間', 'Month'), localize('総合', 'Total')];
  const [value, setValue] = useState(0);
  return (
    <SwipeableTabs labels={labels} value={value} onChange={setValue}>
      {labels.map((label) => (
        <Typography key={label} sx={{ py: 7, textAlign: 'center' }}>
          {label}
        </Typography>
      ))}
    </SwipeableTabs>
  );
}

/**
 * The second card combines the edge values: rank 0, no points, an empty avatar address, a long
 * name and no userId.
 */
export const Section = () => (
  <InApp>
    <Example title="SwipeableTabs" stacked>
      <Tabs />
    </Example>
    <Example title="ArtistRankingCard, ranked, not ranked, and while it loads" stacked>
      <ArtistRankingCard displayName="Lirel" avatarUrl={picture(144, 144)} rank={2} point={12345} userId="me" />
      <ArtistRankingCard displayName={longText} avatarUrl="" rank={0} point={0} />
      <ArtistRankingCardSkeleton />
    </Example>
  </InApp>
);
