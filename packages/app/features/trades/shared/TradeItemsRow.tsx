import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, ItemImageArea } from 'morvel-ui';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { isParty, sidesOf, type Trade, type TradeSide } from './tradeSides';

interface TradeItemsRowProps {
  trade: Trade;
  myUserId: string;
  imgSize: 'small' | 'x-small';
  /** Which of an image's sizes is shown. */
  source: 'smallUri' | 'mediumUri';
  /** Called when an image is tapped; without it the images aren't buttons. */
  onOpen?: (side: TradeSide) => void;
}

/** What each side gives: the offered item at the left, the wanted one at the right. */
export function TradeItemsRow({ trade, myUserId, imgSize, source, onOpen }: TradeItemsRowProps) {
  const [offered, wanted] = sidesOf(trade);
  const withCount = isParty(trade, myUserId);
  // For screen readers, which don't know what stands below whose name.
  const renderOwner = ({ user }: TradeSide) => <Box sx={styleMixins.visuallyHidden()}>{user?.displayName}</Box>;
  const renderImage = (side: TradeSide) => (
    <ItemImageArea
      src={side.item?.thumbnail?.front?.[source] ?? ''}
      alt={onOpen ? (side.item?.title ?? '') : ''}
      size={imgSize}
      alignItems="flex-start"
      onClick={onOpen && (() => onOpen(side))}
    />
  );
  return (
    <Stack direction="row" useFlexGap spacing={2} sx={{ position: 'relative' }}>
      {renderOwner(offered)}
      {renderImage(offered)}
      <ItemFacts side={offered} withCount={withCount} />
      {renderOwner(wanted)}
      <ItemFacts side={wanted} withCount={withCount} reverse />
      {renderImage(wanted)}
    </Stack>
  );
}

function ItemFacts({ side, withCount, reverse = false }: { side: TradeSide; withCount: boolean; reverse?: boolean }) {
  const { t } = useTranslator('myTradeDetail');
  const ownedCount = side.item?.ownedCount;
  const end = reverse ? 'flex-end' : 'flex-start';
  return (
    <Box sx={{ ...half, textAlign: reverse ? 'right' : 'left' }}>
      <Typography variant="subtitle1" component="p" noWrap sx={{ color: 'text.primary' }}>
        {side.item?.title}
      </Typography>
      <Box sx={{ ...facts, alignItems: end, justifyContent: end }}>
        <Typography variant="caption">{side.serialNumber}</Typography>
        {withCount && (
          <Typography variant="caption" sx={count}>
            <Icons.OwnedItems fontSize="xSmall" />
            <span>{ownedCount ? t('ownedCount', { ownedCount }) : t('notOwned')}</span>
          </Typography>
        )}
      </Box>
    </Box>
  );
}

const half = { flex: '1 1 0', minWidth: 0, containerType: 'inline-size', overflowWrap: 'anywhere' } as const;

const wideContainer = '@container (min-width: 130px)';

const facts = {
  display: 'flex',
  flexDirection: 'column',
  columnGap: 2,
  color: 'text.secondary',
  [wideContainer]: { flexDirection: 'row' },
} as const;

/** In a narrow container the text wraps below its icon; on one line it would run into the other side's. */
const count = {
  '& svg': { mr: 1, verticalAlign: 'text-bottom' },
  [wideContainer]: {
    display: 'flex',
    alignItems: 'center',
    whiteSpace: 'nowrap',
    '&::before': { content: '""', height: 10, borderLeft: 1, borderColor: 'grey.300', mr: 2 },
  },
} as const;
