import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useQuery } from '~/data/client/useQuery';
import { OfficialInformationDetailDocument } from './OfficialInformationDetail.generated';

export function useOfficialInformationDetail() {
  const { notificationId = '' } = useRouter().router.query;
  const answer = useQuery(OfficialInformationDetailDocument, { variables: { notificationId } });
  const notification = answer.data?.organizationOfficialNotification;
  return { state: { loading: !notification, notification, failure: whyMissing(answer, notification) }, actions: {} };
}
