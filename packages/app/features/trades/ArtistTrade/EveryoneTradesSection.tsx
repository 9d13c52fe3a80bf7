/*
 * Puts a heading above the cards of everybody's trades, which lead to the page for other users'
 * trades, not to the fan's own detail page.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import { TradeCardList } from '../shared/TradeCardList';
import type { useArtistTrade } from './useArtistTrade';

/**
 * Taken from the hook's return type, so a change there shows up here as a type error.
 */
interface EveryoneTradesSectionProps extends Pick<ReturnType<typeof useArtistTrade>['state'], 'trades' | 'list'> {
  /** Empty for guests. */
  myUserId: string;
}

export function EveryoneTradesSection({ list, trades, myUserId }: EveryoneTradesSectionProps) {
  const { t } = useTranslator('artistTrade');
  // Until a page is there, `trades` is passed on as undefined, which differs from an empty list.
  return (
    <Box component="section" sx={{ px: 5, pt: 4, pb: 16 }}>
      <Typography variant="h4" component="h2" sx={{ mb: 4 }}>
        {t('everyOneTitle')}
      </Typography>
      <TradeCardList
        list={list}
        trades={trades?.edges.map(({ node }) => node)}
        myUserId={myUserId}
        page="UserTradeDetail"
        emptyMessage={t('tradeEmptyMessage')}
      />
    </Box>
  );
}
