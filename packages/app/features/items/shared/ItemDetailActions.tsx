/*
 * Draws the row of buttons under an item: expansion, serial and trade on the left, the comment
 * link on the right. Each of the three on the left can be hidden, and trade also needs its module
 * to be switched on in the configuration. The row's only state is whether the dialog about
 * untradable items is open.
 */
import Stack from '@mui/material/Stack';
import { Icons } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ItemActionButton } from './ItemActionButton';
import { ItemCommentLink } from './ItemCommentLink';
import { NotTradableModal } from './NotTradableModal';

/**
 * The keys are also the translation keys of the buttons, and ItemDetailCardSkeleton looks them up
 * by the same names.
 */
export interface HiddenItemActions {
  expansion?: boolean;
  serial?: boolean;
  trade?: boolean;
}

export interface ItemDetailActionsProps {
  itemId: string;
  artistId: string;
  /** The owner; left out, it is the viewer. */
  userId?: string;
  commentCount?: number | null;
  /**
   * Greys out the trade button but leaves it clickable, because the click then opens the
   * explaining dialog instead of calling onClickTrade.
   */
  disabledTrade?: boolean;
  hidden?: HiddenItemActions;
  /** Whether the image can be enlarged. Without it, `ItemDetailCard` also shows the image faintly. */
  viewable?: boolean;
  /** Without it the button leads to the item's information. */
  onClickSerial?: () => void;
  onClickExpansion?: () => void;
  onClickTrade?: () => void;
}

export function ItemDetailActions(props: ItemDetailActionsProps) {
  // What is left in `comments` is the artistId and commentCount that ItemCommentLink needs. A prop
  // added to the interface must be taken out here, or it is passed on to that link as well.
  const { itemId, userId, disabledTrade, hidden, viewable, onClickSerial, onClickExpansion, onClickTrade, ...comments } = props;
  const { t } = useTranslator('userItemDetail');
  const { routerPages, generatePath } = useRouter();
  const [notTradableOpen, setNotTradableOpen] = useState(false);
  // Only used as the serial button's href when there is no onClickSerial; the button gets one or
  // the other, not both.
  const information = userId
    ? generatePath(routerPages.UserItemInformation, { itemId, userId })
    : generatePath(routerPages.OwnedItemInformation, { itemId });

  return (
    <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
      <Stack direction="row" spacing={2}>
        {!hidden?.expansion && (
          <ItemActionButton icon={Icons.Expansion} label={t('expansion')} disabled={!viewable} onClick={onClickExpansion} />
        )}
        {!hidden?.serial && (
          <ItemActionButton
            icon={Icons.Serial}
            label={t('serial')}
            {...(onClickSerial ? { onClick: onClickSerial } : { href: information })}
          />
        )}
        {!hidden?.trade && EnvironmentConfig.modules.trade && (
          <ItemActionButton
            icon={Icons.TradeRequest}
            label={t('trade')}
            labelColor={disabledTrade ? 'text.disabled' : undefined}
            sx={disabledTrade ? { color: 'text.disabled' } : undefined}
            onClick={disabledTrade ? () => setNotTradableOpen(true) : onClickTrade}
          />
        )}
      </Stack>
      <ItemCommentLink itemId={itemId} {...comments} />
      <NotTradableModal open={notTradableOpen} onClose={() => setNotTradableOpen(false)} />
    </Stack>
  );
}
