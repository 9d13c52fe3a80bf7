import Stack from '@mui/material/Stack';
import { Fade, IconButton } from 'morvel-ui';
import { helpPageUrl } from '~/core/device/helpPageUrl';
import { useExternalLink } from '~/core/device/useExternalLink';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { ItemInformationHeader } from '../shared/ItemInformationHeader';
import { ItemInformationSkeleton } from '../shared/ItemInformationSkeleton';
import { SerialOwnerTable } from '../shared/SerialOwnerTable';
import type { useItemInformation } from './useItemInformation';

export function ItemInformationTemplate({ state, onFetchMore }: ViewProps<typeof useItemInformation>) {
  const { t } = useTranslator('itemInformation');
  const { routerNames } = useRouter();
  const help = useExternalLink(helpPageUrl('item'));
  const { loading, fetching, failure, item, user, userId } = state;
  const screenName = userId ? routerNames.UserItemInformation : routerNames.OwnedItemInformation;

  return (
    <SafeAreaContainer>
      <BaseLayout
        isFullScreen
        margin
        failure={failure}
        header={{ back: true, title: t('title'), right: <IconButton.Help color="primary.main" {...help} /> }}
      >
        <PageMeta title={[screenName, item?.title, user?.displayName]} />
        <Stack spacing={7} sx={{ py: 4 }}>
          {loading || !item ? (
            <ItemInformationSkeleton />
          ) : (
            <Fade>
              <ItemInformationHeader item={item} number={state.number} user={user} />
            </Fade>
          )}
          <SerialOwnerTable
            loading={loading || fetching}
            hasNextPage={state.hasNextPage}
            user={user}
            serials={state.serials}
            itemSerials={item?.serials}
            onFetchMore={onFetchMore}
          />
        </Stack>
      </BaseLayout>
    </SafeAreaContainer>
  );
}
