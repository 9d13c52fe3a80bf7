/*
 * Lays out one item from top to bottom: image, title, serial number, description, facts and
 * actions. The data comes in as a `userItem` whose parts may all be missing, so each one has a
 * fallback or is left out. The card keeps no state; clicks go to the caller's handlers or to
 * ItemDetailActions, which also shows the dialog for protected items. Without an item id there are
 * neither actions nor a comment link, as both build their addresses from it.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, ItemImageArea, SerialNumber } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import type { AttributedItem } from './ItemAttributes';
import { ItemCommentLink } from './ItemCommentLink';
import { ItemDetailActions, type ItemDetailActionsProps } from './ItemDetailActions';

interface DetailedItem extends AttributedItem {
  id?: string;
  title?: string | null;
  description?: string | null;
  price?: number | null;
  purchaseLimitByUser?: number | null;
  commentCount?: number | null;
  issuedArtist?: { id: string } | null;
  /**
   * The NFT button depends on `chains` being there, not on its length, so an empty list shows the
   * button too.
   */
  nft?: { chains?: readonly unknown[] | null } | null;
  thumbnail?: { front?: { mediumUri?: string | null } | null } | null;
  /**
   * The ticket's description stands in when the item's own is missing or empty.
   */
  metadata?: { ticket?: { description?: string | null } | null } | null;
}

interface ItemDetailCardProps
  extends Pick<ItemDetailActionsProps, 'userId' | 'viewable' | 'hidden' | 'onClickSerial' | 'onClickExpansion' | 'onClickTrade'> {
  /** The item, and the copies that its owner has. With an empty list, as in the store, their number is left out. */
  userItem?: {
    item?: DetailedItem | null;
    /**
     * Either of the two protections is enough to block trading for the whole item. The isProtected
     * of a single serial only affects the count of copies.
     */
    isUserProtected?: boolean | null;
    isSystemProtected?: boolean | null;
    serials?: readonly { isProtected?: boolean | null }[] | null;
  } | null;
  formattedSerialNumber?: string;
  /** Leaves only the link to the comments. */
  hiddenSupplementLink?: boolean;
  /**
   * True unless the caller passes false, so a purchase limit shows up only where it is asked for.
   */
  hiddenPurchaseLimit?: boolean;
  onClickNftIcon?: () => void;
}

/** An item's large image and its details, for buyers and traders. */
export function ItemDetailCard(props: ItemDetailCardProps) {
  // The rest, `actions`, goes on to ItemDetailActions as it is; `viewable` in it also decides how
  // the image is drawn.
  const { userItem, formattedSerialNumber, hiddenSupplementLink, hiddenPurchaseLimit = true, onClickNftIcon, ...actions } = props;
  const { t } = useTranslator('userItemDetail');
  const { item, serials, isUserProtected, isSystemProtected } = userItem ?? {};
  const { price, purchaseLimitByUser } = item ?? {};
  // Counts only unprotected copies: one protected and one unprotected give 1. A result of 0, from
  // an empty list or from protected copies alone, drops the row below.
  const possessions = serials?.filter(({ isProtected }) => !isProtected).length;
  // A limit of 0 means no limit. The price must be a number because it picks the label: price 300
  // with limit 2 reads as a purchase limit of 2, price 0 with limit 3 as an acquisition limit of
  // 3.
  const hasLimit = !hiddenPurchaseLimit && !!purchaseLimitByUser && typeof price === 'number';
  // The empty itemId never reaches a link, since both uses below first check that the item has an
  // id.
  const links = { itemId: item?.id ?? '', artistId: item?.issuedArtist?.id ?? '', commentCount: item?.commentCount };

  // The comment link has two places: alone beside the facts when hiddenSupplementLink is set,
  // otherwise at the end of the action row below them.
  return (
    <Stack spacing={4}>
      <Stack sx={{ alignItems: 'center' }}>
        <ItemImageArea
          size="large"
          src={item?.thumbnail?.front?.mediumUri ?? ''}
          alt={item?.title ?? ''}
          noItem={!actions.viewable}
        />
      </Stack>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
        {item?.nft?.chains && (
          <ButtonBase aria-label="NFT" onClick={onClickNftIcon}>
            <Icons.Nft fontSize="medium" filledColor />
          </ButtonBase>
        )}
        <Typography variant="h3" component="h1" sx={{ minWidth: 0, overflowWrap: 'anywhere' }}>
          {item?.title}
        </Typography>
      </Stack>
      {formattedSerialNumber && (
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Typography variant="caption">{t('serialNumber')}</Typography>
          <SerialNumber label={formattedSerialNumber} sx={{ minWidth: 44 }} />
        </Stack>
      )}
      <Typography sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>
        {item?.description || item?.metadata?.ticket?.description}
      </Typography>
      <Stack direction="row" sx={{ justifyContent: 'space-between', alignItems: 'flex-end' }}>
        <Stack component="dl" spacing={2} sx={{ m: 0 }}>
          <Fact label={t('rarity')}>{item?.rarity?.name || '-'}</Fact>
          <Fact label={t('issueNumber')}>{item?.issuedNumber ?? '∞'}</Fact>
          {hasLimit && <Fact label={t(price > 0 ? 'purchaseLimit' : 'acquisitionLimit')}>{purchaseLimitByUser}</Fact>}
          {possessions !== 0 && <Fact label={t('possessionsNumber')}>{possessions}</Fact>}
        </Stack>
        {hiddenSupplementLink && item?.id && <ItemCommentLink {...links} />}
      </Stack>
      {!hiddenSupplementLink && item?.id && (
        <ItemDetailActions {...links} {...actions} disabledTrade={!!(isUserProtected || isSystemProtected)} />
      )}
    </Stack>
  );
}

/**
 * One row of the `dl` above. The `dt` and `dd` tie the value to its label for screen readers, and
 * the card's tests read the facts through these roles.
 */
function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center', borderLeft: 1, borderColor: 'grey.200', pl: 3 }}>
      <Typography variant="caption" component="dt" sx={{ color: 'text.hint' }}>
        {label}
      </Typography>
      <Typography variant="subtitle2" component="dd" sx={{ m: 0 }}>
        {children}
      </Typography>
    </Stack>
  );
}
