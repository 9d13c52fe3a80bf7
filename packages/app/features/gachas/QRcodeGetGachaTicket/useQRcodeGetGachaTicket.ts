import { untilAnswered } from '~/core/forms/untilAnswered';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { GachaTicketSerialDocument, ObtainGachaTicketSerialDocument } from './GachaTicketSerial.generated';

export function useQRcodeGetGachaTicket() {
  const { gachaTicketId: id = '', serialId = '' } = useRouter().router.query;
  const variables = { id, serialId };
  const answer = useQuery(GachaTicketSerialDocument, { variables });
  const { data } = answer;
  const client = useGraphqlClient();
  const [obtainTicket] = useMutation(ObtainGachaTicketSerialDocument);
  const gachaTicket = data?.gachaTicket;

  const readNow = () => client.query({ query: GachaTicketSerialDocument, variables, fetchPolicy: 'network-only' });
  const obtainOnce = useCreateOnce({
    create: async (_: void, requestId) => !!(await obtainTicket({ variables, requestId })),
    before: () => data?.user?.gachaTicket?.available ?? 0,
    /** The API doesn't tell who has used the code, but the fan's number of tickets does. */
    async find(_, heldBefore) {
      const { data: now } = await readNow();
      const serial = now?.gachaTicket?.serial;
      const gained = (now?.user?.gachaTicket?.available ?? 0) - heldBefore;
      return !!serial?.authentication?.authenticatedAt && gained >= (serial.issueCount ?? 1);
    },
  });

  async function onGetGachaTicket() {
    try {
      await obtainOnce();
    } finally {
      // No answer tells the code's new state, nor how many tickets there are now.
      void untilAnswered(readNow);
    }
  }

  return {
    state: {
      loading: !gachaTicket?.serial,
      failure: whyMissing(answer, gachaTicket?.serial),
      gachaTicket,
    },
    actions: { onGetGachaTicket },
  };
}
