/*
 * Shows the item card of a user together with the action bar, from which the viewer can open the
 * item's information or start a trade. A tap on trade passes the login guard before `trade` runs,
 * which then either goes to the choice of a serial number or opens the dialog about items that
 * can't be traded.
 */
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { ItemActionBar } from '../shared/ItemActionBar';
import { NotTradableModal } from '../shared/NotTradableModal';
import { UserItemDetailCard } from '../shared/UserItemDetailCard';
import type { useUserItemDetail } from './useUserItemDetail';

type State = ReturnType<typeof useUserItemDetail>['state'];

interface UserItemDetailBodyProps
  extends Pick<State, 'item' | 'userId' | 'itemId' | 'loading' | 'hasItem' | 'disabledTrade' | 'possessionNumber'> {
  /**
   * Not part of `State`: the template takes it from `user` and passes an empty string if there is
   * none.
   */
  avatarUri: string;
}

export function UserItemDetailBody(props: UserItemDetailBodyProps) {
  const { item, userId, itemId, loading, hasItem, disabledTrade, possessionNumber, avatarUri } = props;
  const { router, routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  const [notTradableOpen, setNotTradableOpen] = useState(false);

  // The button isn't disabled for a protected item, only drawn in its inactive colour, so that a
  // tap can still open the explanation.
  function trade() {
    if (disabledTrade) setNotTradableOpen(true);
    else router.push(generatePath(routerPages.SerialNumberSelect, { itemId, userId }));
  }

  // The `href` given for `itemInfo` replaces the bar's preset, which leads to the information page
  // of an owned item instead.
  return (
    <Stack sx={{ minHeight: '100%' }}>
      <UserItemDetailCard
        item={item}
        loading={loading}
        noItem={!hasItem}
        possessionNumber={possessionNumber}
        avatarUri={avatarUri}
      />
      <ItemActionBar
        itemId={itemId}
        artistId={item?.issuedArtist?.id ?? ''}
        startItems={[
          {
            type: 'itemInfo',
            href: generatePath(routerPages.UserItemInformation, { itemId, userId }),
            onClick: handleLoginModal(),
          },
          { type: 'trade', active: !disabledTrade, onClick: handleLoginModal(trade) },
        ]}
        endItems={[{ type: 'comment', title: item?.commentCount ?? 0 }]}
      />
      <NotTradableModal open={notTradableOpen} onClose={() => setNotTradableOpen(false)} />
    </Stack>
  );
}
