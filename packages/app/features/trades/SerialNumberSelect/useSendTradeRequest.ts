/*
 * Sends a trade request through useCreateOnce, which gets one function to create the trade and one
 * to find it among the fan's requests. The caller passes the mutation's inputs and a preview of
 * the trade; the preview is reduced to ids and serial numbers, the form in which find compares it
 * with the trades on the server.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { isSame } from '~/core/forms/tries';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useRouter } from '~/core/router/useRouter';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { type CreateTradeRequestInput, TradeNegotiationStatus } from '~/data/types/schema.generated';
import { MyRequestsDocument } from '../shared/MyRequests.generated';
import { sidesOf, type Trade } from '../shared/tradeSides';
import { CreateTradeRequestDocument } from './SerialNumberSelect.generated';
import { tradeRequestTries } from './tradeRequest';

const { applicationKey } = EnvironmentConfig;

/**
 * One row for each side, in the order of sidesOf: user id, item id, serial number. Names, images
 * and dates are left out, since they may differ between the preview and the filed trade.
 */
const nameSides = (trade: Trade) => sidesOf(trade).map(({ user, item, serialNumber }) => [user?.id, item?.id, serialNumber]);

interface Request {
  inputs: CreateTradeRequestInput;
  /** Who gives which copy. By this, a request whose answer got lost is found again. */
  sides: ReturnType<typeof nameSides>;
}

/** Files a request and gives the new trade's id. */
export function useSendTradeRequest() {
  const client = useGraphqlClient();
  const { routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  const [create] = useMutation(CreateTradeRequestDocument);

  const file = useCreateOnce({
    about: tradeRequestTries,
    // The requestId travels beside the variables, not within the inputs.
    create: async ({ inputs }: Request, requestId): Promise<{ id: string } | null> =>
      (await create({ variables: { inputs }, requestId })).data.createTradeRequest,
    async find({ sides }) {
      const { data } = await client.query({
        query: MyRequestsDocument,
        variables: { status: [TradeNegotiationStatus.InProgress] },
        fetchPolicy: 'network-only',
      });
      // Both sides have to match, in the same order. Without a match the result is undefined.
      return data?.tradeNegotiationsMyRequests?.edges.find(({ node }) => isSame(nameSides(node), sides))?.node;
    },
    correction: { page: ({ id }) => generatePath(routerPages.UserTradeDetail, { tradeNegotiationId: id }) },
  });

  // The preview must name the same users, items and serial numbers as the server will, or find
  // can't recognize the trade. If filing throws, nothing is tracked and the caller gets the error.
  return async (inputs: CreateTradeRequestInput, preview: Trade) => {
    const trade = await file({ inputs, sides: nameSides(preview) });
    analytics?.track('click_sendTradeRequest', { applicationKey, itemId: inputs.requestItemId, withMessage: true });
    return trade?.id;
  };
}
