import { whyMissing } from '~/core/frame/whyMissing';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { GachaTicketSerialDocument, ObtainGachaTicketSerialDocument } from './GachaTicketSerial.generated';

export function useQRcodeGetGachaTicket() {
  const { gachaTicketId: id = '', serialId = '' } = useRouter().router.query;
  const answer = useQuery(GachaTicketSerialDocument, { variables: { id, serialId } });
  const { data, refetch } = answer;
  const [obtainTicket] = useMutation(ObtainGachaTicketSerialDocument);
  const gachaTicket = data?.gachaTicket;

  async function onGetGachaTicket() {
    const heldBefore = data?.user?.gachaTicket?.available ?? 0;
    try {
      await obtainTicket({ variables: { id, serialId } });
    } catch (failure) {
      // The answer may have been lost. The API doesn't tell who has used the code, but the fan's number of tickets does.
      const { data: now } = await refetch().catch(() => ({ data: undefined }));
      const serial = now?.gachaTicket?.serial;
      const gained = (now?.user?.gachaTicket?.available ?? 0) - heldBefore;
      if (serial?.authentication?.authenticatedAt && gained >= (serial.issueCount ?? 1)) return;
      throw failure;
    }
    // The answer tells neither the code's new state nor how many tickets there are now.
    await refetch().catch(() => undefined);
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
