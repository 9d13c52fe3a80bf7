/*
 * Lists the trades of all fans under a title, as cards that lead to the detail page of each trade.
 * The trades and the list's paging state come from the hook of the screen; this section only turns
 * them into cards and hands them to InfiniteList.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TradeBoxCard } from '../shared/trade/TradeBoxCard';
import { TradeBoxCardSkeleton } from '../shared/trade/TradeSkeletons';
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
  const { routerPages, generatePath } = useRouter();
  // nodes stays undefined until there are trades, and is an empty array when there are none: the
  // list can tell the two apart.
  return (
    <Box component="section" sx={{ px: 5, pt: 4, pb: 16 }}>
      <Typography variant="h4" component="h2" sx={{ mb: 4 }}>
        {t('everyOneTitle')}
      </Typography>
      <InfiniteList
        {...list}
        nodes={trades?.edges.map(({ node }) => (
          <TradeBoxCard
            key={node.id}
            fullWidth
            trades={node}
            href={generatePath(routerPages.UserTradeDetail, { tradeNegotiationId: node.id })}
            myUserId={myUserId}
          />
        ))}
        emptyMessage={t('tradeEmptyMessage')}
        loadingComponent={
          <Stack spacing={4}>
            <TradeBoxCardSkeleton fullWidth />
            <TradeBoxCardSkeleton fullWidth />
            <TradeBoxCardSkeleton fullWidth />
          </Stack>
        }
      />
    </Box>
  );
}
