/*
 * Presents the item after a purchase: image, title, rarity, copies owned and a link to its
 * comments. All of it comes from the portfolio passed in, and missing parts fall back to neutral
 * values instead of hiding the layout. The small Fact component gives the rarity and the number of
 * copies the same look.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons, ItemImageArea } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { RarityIcon } from '~/features/items/shared/RarityIcon';
import { useTranslator } from '~/locales/useTranslator';
import type { StoreItemPurchaseCompleteQuery } from './StoreItemPurchaseComplete.generated';

interface BoughtItemProps {
  itemId: string;
  /**
   * Indexed from the generated query type, so it follows the query when its fields change.
   */
  portfolio: StoreItemPurchaseCompleteQuery['portfolio'] | undefined;
}

/** The item as the fan holds it now. */
export function BoughtItem({ itemId, portfolio }: BoughtItemProps) {
  const { t } = useTranslator('storeItemPurchaseComplete');
  const { t: common } = useTranslator();
  const { t: ofItem } = useTranslator('userItemDetail');
  const { routerPages, generatePath } = useRouter();
  // The empty object lets the rest render without a portfolio: the title stays blank, the rarity
  // shows a dash and the copies read 0 / ∞.
  const { item, number } = portfolio ?? {};
  // The name is itself the translation key, and is passed a second time as the second argument of
  // common. Without a name a dash is shown.
  const rarity = item?.rarity?.name;
  // The button shows nothing but this number beside an icon, so its aria-label puts the word for
  // comments in front.
  const comments = item?.commentCount ?? 0;

  return (
    <Stack spacing={4} sx={{ alignItems: 'center', width: '100%' }}>
      <ItemImageArea size="large" src={item?.thumbnail?.front?.mediumUri ?? ''} alt="" />
      <Typography variant="h4" component="h2" sx={{ maxWidth: '100%', overflowWrap: 'anywhere', textAlign: 'center' }}>
        {item?.title}
      </Typography>
      <Stack direction="row" spacing={5}>
        <Fact label={t('rarity')}>
          <RarityIcon item={item} />
          <span>{rarity ? common([rarity], rarity) : '-'}</span>
        </Fact>
        <Fact label={t('possessionNumber')}>{`${number ?? 0} / ${item?.issuedNumber ?? '∞'}`}</Fact>
      </Stack>
      <Button
        variant="outlined"
        startIcon={<Icons.Reply />}
        aria-label={`${ofItem('comment')} ${comments}`}
        href={generatePath(routerPages.ItemComment, { itemId })}
      >
        {comments}
      </Button>
    </Stack>
  );
}

/**
 * The value is laid out as a flex row, so that an icon and its text, as for the rarity, sit side
 * by side with a gap.
 */
function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
      <Typography variant="overline" sx={{ color: 'text.hint' }}>
        {label}
      </Typography>
      <Typography variant="subtitle2" component="span" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
        {children}
      </Typography>
    </Stack>
  );
}
