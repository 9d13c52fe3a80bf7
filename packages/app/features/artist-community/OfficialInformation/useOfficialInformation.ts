import { NetworkStatus } from '@apollo/client';
import { useQuery } from '~/data/client/useQuery';
import { useFetchNewItems } from '~/data/useFetchNewItems';
import { OrganizationNotificationBoxFragmentDoc } from '../notifications/OrganizationNotificationBox.generated';
import { OfficialInformationDocument } from './OfficialInformation.generated';

const limit = 5;

export function useOfficialInformation() {
  const { isFirstLoadRef } = useFetchNewItems({
    query: OfficialInformationDocument,
    variables: { pageInput: { limit: 20 } },
    fields: [{ fieldName: 'organizationOfficialNotifications', fragment: OrganizationNotificationBoxFragmentDoc }],
  });
  const { data, loading, error, networkStatus, fetchMore, refetch } = useQuery(OfficialInformationDocument, {
    variables: { pageInput: { limit } },
    fetchPolicy: 'cache-first',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    onCompleted: () => {
      isFirstLoadRef.current = false;
    },
  });
  const notifications = data?.organizationOfficialNotifications;

  return {
    state: {
      loading: loading && !data,
      refetching: networkStatus === NetworkStatus.fetchMore,
      failed: !!error && !data,
      hasNextPage: notifications?.pageInfo.hasNextPage ?? false,
      notifications,
    },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { limit, cursor: notifications?.pageInfo.endCursor } } }),
      onLoadAgain: () => refetch(),
    },
  };
}
