/*
 * Lists the missions that belong to one item, each as an `ItemMissionCard` below a short
 * description. `useItemMissions` provides the list, the load failure and the claim action, which
 * is passed on to each card.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { wholeWords } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ItemMissionCard } from './ItemMissionCard';
import { useItemMissions } from './useItemMissions';

/** The rewards that a fan gets for owning items. */
export function ItemMissionsView({ state, onSubmitAnswerItem }: ViewProps<typeof useItemMissions>) {
  const { t } = useTranslator('itemMissions');
  // The skeleton stands in while `relatedMissions` is null or undefined. An empty array isn't
  // nullish, so an item without missions shows just the description.
  return (
    <PageFrame page="ItemMissions" margin failure={state.failure} header={{ title: t('title') }}>
      <Stack spacing={6} sx={{ py: 4 }}>
        <Typography variant="body2" sx={wholeWords}>
          {t('desc')}
        </Typography>
        {state.relatedMissions?.map((mission) => (
          <ItemMissionCard key={mission.id} mission={mission} onSubmitAnswerItem={onSubmitAnswerItem} />
        )) ?? <Skeleton variant="rounded" height={240} />}
      </Stack>
    </PageFrame>
  );
}

export const ItemMissionsContainer = createContainer(useItemMissions, ItemMissionsView);
