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
        // No answer tells the code's new state. After a lost one the button would say "used", and another tap couldn't tell of the
        // success.
        const readCode = () => answer.refetch().catch(() => undefined);
        try {
          await obtainTicket({ variables, affectedQuery: balanceQuery });
          void readCode();
        } catch (error) {
          if (!isOutcomeUnknown(error)) void readCode();
          throw error;
        }
      },
    },
  };
}
