/*
 * Sends a trade request, and when the connection fails, finds out whether the request was filed
 * all the same. The function that the hook returns hands the input to `file`, which turns to
 * `findFiled` only after an error that leaves the outcome open. The preview describes the same
 * trade as the input, and serves to recognise it among the fan's open requests. The uncertainty is
 * kept in a ref, so it outlasts a single try.
 */
import { useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { type CreateTradeRequestInput, TradeNegotiationStatus } from '~/data/types/schema.generated';
import { MyRequestsDocument } from '../shared/trade/MyRequests.generated';
import { sidesOf, type Trade } from '../shared/trade/tradeSides';
import { CreateTradeRequestDocument } from './SerialNumberSelect.generated';

const { applicationKey } = EnvironmentConfig;

/**
 * Ids alone, because the preview and a loaded trade may differ in everything else. The order of
 * the sides counts, as the lists are compared as JSON text.
 */
const nameSides = (trade: Trade) => sidesOf(trade).map(({ user, item, serialNumber }) => [user?.id, item?.id, serialNumber]);

/** Files a request and gives the new trade's id. */
export function useSendTradeRequest() {
  const client = useGraphqlClient();
  const { analytics } = useAnalytics();
  const [create] = useMutation(CreateTradeRequestDocument);
  /** Whether an earlier try may have worked: the offered copy is promised then, and every further one is refused. */
  const isUncertain = useRef(false);

  /** Looks for the request among the fan's open ones, by who gives which copy. */
  async function findFiled(preview: Trade) {
    // The cache may be older than the request, so the network has to answer.
    const { data } = await client.query({
      query: MyRequestsDocument,
      variables: { status: [TradeNegotiationStatus.InProgress] },
      fetchPolicy: 'network-only',
    });
    const wanted = JSON.stringify(nameSides(preview));
    return data?.tradeNegotiationsMyRequests?.edges.find(({ node }) => JSON.stringify(nameSides(node)) === wanted)?.node;
  }

  async function file(inputs: CreateTradeRequestInput, preview: Trade) {
    try {
      return (await create({ variables: { inputs } })).data.createTradeRequest;
    } catch (error) {
      // Stays true once set: if the first try loses its connection and the second is refused, the
      // second still leads to a lookup.
      isUncertain.current ||= isTransportFailure(error);
      // A failed lookup counts as nothing found, so the caller gets the error of the request
      // itself.
      const filed = isUncertain.current && (await findFiled(preview).catch(() => undefined));
      if (!filed) throw error;
      return filed;
    }
  }

  return async (inputs: CreateTradeRequestInput, preview: Trade) => {
    const trade = await file(inputs, preview);
    // A request found by the lookup is tracked too, just like one confirmed directly.
    analytics?.track('click_sendTradeRequest', { applicationKey, itemId: inputs.requestItemId, withMessage: true });
    return trade?.id;
  };
}
