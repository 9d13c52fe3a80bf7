/*
 * Lists the official notifications on a page that loads more as it goes. The hook's list state is
 * spread into InfiniteList, which gets the rows, the empty message and the skeletons from here.
 */
import List from '@mui/material/List';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationListItem } from '../notifications/NotificationListItem';
import { NotificationListItemSkeleton } from '../notifications/NotificationListItemSkeleton';
import { useOfficialInformation } from './useOfficialInformation';

export function OfficialInformationView({ state }: ViewProps<typeof useOfficialInformation>) {
  const { t } = useTranslator('officialInformation');
  // With no page yet, edges is undefined and so is nodes, which keeps a list not yet loaded apart
  // from an empty one.
  const { edges } = state.notifications ?? {};
  // The last row has no divider: of five rows, those at index 0 to 3 have one. When more rows
  // arrive, the former last one gains its own.
  return (
    <PageFrame page="OfficialInformation" header={{ title: t('title') }}>
      <InfiniteList
        {...state.list}
        nodes={edges?.map(({ node }, index) => (
          <NotificationListItem key={node.id} notification={node} divider={index < edges.length - 1} />
        ))}
        component={List}
        componentProps={{ disablePadding: true }}
        itemComponent="li"
        emptyMessage={t('notExist')}
        loadingComponent={Array.from({ length: 5 }, (_, index) => <NotificationListItemSkeleton key={index} />)}
      />
    </PageFrame>
  );
}

export const OfficialInformationContainer = createContainer(useOfficialInformation, OfficialInformationView);
