/*
 * Loads what the first pages of the wizard show: the wanted item with its holder, named by the
 * route, and the fan's own items that can be offered. The two queries are independent; a failure
 * of the first becomes the screen's failure, while one of the second is shown as a message.
 */
import { useEffect, useEffectEvent } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useQuery } from '~/data/client/useQuery';
import { SerialNumberSelectDocument, UserTradableUserItemsDocument } from './SerialNumberSelect.generated';

export function useSerialNumberSelect() {
  const { itemId = '', userId = '' } = useRouter().router.query;
  const answer = useQuery(SerialNumberSelectDocument, { variables: { itemId, userId } });
  const wanted = answer.data?.portfolio;

  return {
    state: {
      wanted,
      failure: getLoadFailure(answer, wanted),
      ownItems: useTradableItems(),
    },
    actions: {},
  };
}

/** The items that the fan can offer. Each trade that begins or ends changes them, so a cached list is never used. */
function useTradableItems() {
  const { cache } = useGraphqlClient();
  const { showError } = useMessage();
  // Lazy, so that nothing is asked before reload has emptied the cache.
  const [load, query] = useLazyQuery(UserTradableUserItemsDocument, { notifyOnNetworkStatusChange: true, onError: showError });
  const { page, list } = usePages(query, ({ userTradableUserItems }) => userTradableUserItems);

  const reload = useEffectEvent(() => {
    // Has to come before load, which could otherwise be answered with the old list.
    cache.evict({ id: 'ROOT_QUERY', fieldName: 'userTradableUserItems' });
    void load();
  });
  // Runs on mount only; the effect event still sees the current cache and load.
  useEffect(() => reload(), []);

  return { page, list };
}
