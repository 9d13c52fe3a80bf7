import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { isOutcomeUnknown } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { balanceQuery } from '../shared/balanceQuery';
import { GachaTicketSerialDocument, ObtainGachaTicketSerialDocument } from './GachaTicketSerial.generated';

export function useQRcodeGetGachaTicket() {
  const { gachaTicketId: id = '', serialId = '' } = useRouter().router.query;
  const variables = { id, serialId };
  const answer = useQuery(GachaTicketSerialDocument, { variables });
  const [obtainTicket] = useMutation(ObtainGachaTicketSerialDocument);
  const gachaTicket = answer.data?.gachaTicket;

  return {
    state: {
      loading: !gachaTicket?.serial,
      failure: getLoadFailure(answer, gachaTicket?.serial),
      gachaTicket,
    },
    actions: {
      async onGetGachaTicket() {
        // The mutation doesn't return the code's new state, so it is refetched. But not after a lost answer: the button would then
        // say "used", and the fan couldn't tap again to learn of the success.
        const refetchCode = () => answer.refetch().catch(() => undefined);
        try {
          await obtainTicket({ variables, affectedQuery: balanceQuery });
          void refetchCode();
        } catch (error) {
          if (!isOutcomeUnknown(error)) void refetchCode();
          throw error;
        }
      },
    },
  };
}
