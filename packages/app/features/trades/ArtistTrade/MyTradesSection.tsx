/*
 * Lists the fan's open trades with this artist's items in short form. `TitledSectionList` gets the
 * trades together with three ways to show them: cards, a placeholder while loading and a text for
 * none. The heading's link leads to the page of all the fan's trades, and each card to the detail
 * page of its own trade.
 */
import Alert from '@mui/material/Alert';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { balancedText, EvenLines, Fade } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { useTranslator } from '~/locales/useTranslator';
import type { TradeBoxFragment } from '../shared/TradeBox.generated';
import { TradeBoxCard } from '../shared/TradeBoxCard';
import { TradeBoxCardSkeleton } from '../shared/TradeSkeletons';

interface MyTradesSectionProps {
  /**
   * The loading state of the whole screen's list, as the fan's trades come with the same query.
   */
  loading: boolean;
  /**
   * Sent and received requests in one list. The trade ids serve as keys, so they have to be unique
   * across both.
   */
  myInProgressTrades: TradeBoxFragment[];
  myUserId: string;
}

/** The fan's own trades of this artist's items, with a link to all of the fan's trades. */
export function MyTradesSection({ loading, myInProgressTrades, myUserId }: MyTradesSectionProps) {
  const { t } = useTranslator('artistTrade');
  // `routerPages.MyTrade` is used as it is, while the detail page needs `generatePath` to fill in
  // the trade's id.
  const { routerPages, generatePath } = useRouter();
  return (
    <TitledSectionList
      title={t('newMyTradeTitle')}
      titleTypographyProps={{ variant: 'h4' }}
      listHref={routerPages.MyTrade}
      trans={t('viewTradeBox')}
      transTypographyProps={{ variant: 'button' }}
      loading={loading}
      LoadingComponent={Placeholder}
      items={myInProgressTrades}
      renderItem={(trade) => (
        <Fade key={trade.id} in timeout={225} sx={roomForShadow}>
          <TradeBoxCard
            trades={trade}
            imgSize="x-small"
            href={generatePath(routerPages.MyTradeDetail, { tradeNegotiationId: trade.id })}
            myUserId={myUserId}
          />
        </Fade>
      )}
      EmptyComponent={NoTrades}
      sx={{ pt: 4 }}
    />
  );
}

/**
 * Shared by the cards and the placeholder, so the space below stays the same when the one replaces
 * the other.
 */
const roomForShadow = { pb: 2 };

/**
 * Takes no props, and is handed over as a component, not as an element.
 */
const Placeholder = () => (
  <Box sx={roomForShadow}>
    <TradeBoxCardSkeleton />
  </Box>
);

/**
 * Has its own translator, since it is rendered by the list and gets nothing from the section
 * above.
 */
function NoTrades() {
  const { t } = useTranslator('artistTrade');
  return (
    <Box sx={{ px: 5 }}>
      <Typography sx={{ my: 6, textAlign: 'center', ...balancedText }}>{t('tradeEmptyMessage')}</Typography>
      <Alert severity="info" icon={false}>
        <EvenLines text={t('tradeEmptyDesc')} />
      </Alert>
    </Box>
  );
}
