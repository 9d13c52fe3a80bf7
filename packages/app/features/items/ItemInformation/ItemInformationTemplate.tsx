/*
 * Shows an item's details above a table of its serial owners. One template serves two pages: with
 * a `userId` it is 'UserItemInformation', without one 'OwnedItemInformation'. The upper part swaps
 * between skeleton and content, while the table is rendered in both cases and gets its loading
 * flag through `state.list`.
 */
import Stack from '@mui/material/Stack';
import { Fade, IconButton } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ItemInformationHeader } from '../shared/ItemInformationHeader';
import { ItemInformationSkeleton } from '../shared/ItemInformationSkeleton';
import { SerialOwnerTable } from '../shared/SerialOwnerTable';
import { useItemInformation } from './useItemInformation';

export function ItemInformationTemplate({ state }: ViewProps<typeof useItemInformation>) {
  const { t } = useTranslator('itemInformation');
  const help = useExternalLink(helpPageUrl('item'));
  const { loading, failure, item, user, userId } = state;

  // `loading` already covers a missing item; the extra `!item` test lets TypeScript narrow `item`
  // for the header. The table takes `serials` from the portfolio and `itemSerials` from the item,
  // which come from two queries.
  return (
    <PageFrame
      page={userId ? 'UserItemInformation' : 'OwnedItemInformation'}
      title={[item?.title, user?.displayName]}
      margin
      failure={failure}
      header={{ title: t('title'), right: <IconButton.Help color="primary.main" {...help} /> }}
    >
      <Stack spacing={7} sx={{ py: 4 }}>
        {loading || !item ? (
          <ItemInformationSkeleton />
        ) : (
          <Fade>
            <ItemInformationHeader item={item} number={state.number} user={user} />
          </Fade>
        )}
        <SerialOwnerTable {...state.list} user={user} serials={state.serials} itemSerials={item?.serials} />
      </Stack>
    </PageFrame>
  );
}

export const ItemInformationContainer = createContainer(useItemInformation, ItemInformationTemplate);
