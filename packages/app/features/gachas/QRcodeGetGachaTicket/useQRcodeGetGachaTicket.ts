import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { purseQuery } from '../shared/purseQuery';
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
      failure: whyMissing(answer, gachaTicket?.serial),
      gachaTicket,
    },
    actions: {
      async onGetGachaTicket() {
        // Not the code itself: after a lost answer the button would say "used", and another tap is what tells of the success.
        await obtainTicket({ variables, holdings: purseQuery });
        // No answer tells the code's new state.
        answer.refetch().catch(() => undefined);
      },
    },
  };
}
