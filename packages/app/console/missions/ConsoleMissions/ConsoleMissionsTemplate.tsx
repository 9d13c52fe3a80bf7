/*
 * Shows the artist's missions as a sortable list that loads in parts, with a button to add one.
 * The hook supplies the missions, the list's state and the actions; the template itself only
 * remembers which mission is about to be deleted. A card's trash button sets that id, and the
 * dialog then calls the hook's onDelete or clears the id on closing.
 */
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FilterMenu } from '~/core/widgets/FilterMenu';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { createButtonSpace } from '../../shell/CreateButton';
import { ConsoleMissionCard } from './ConsoleMissionCard';
import { ConsoleMissionCardSkeleton } from './ConsoleMissionCardSkeleton';
import { DeleteMissionDialog } from './DeleteMissionDialog';
import { MissionAddButton } from './MissionAddButton';
import { orders, useConsoleMissions } from './useConsoleMissions';

export function ConsoleMissionsTemplate({ state, onSort, onDelete }: ViewProps<typeof useConsoleMissions>) {
  const { t } = useTranslator('consoleMissions');
  const { missions, list, order, paymentType } = state;
  // Undefined means that no deletion is pending. The setter goes to the cards directly: React
  // keeps it the same between renders, so opening the dialog doesn't redraw the memoized cards.
  const [deletingId, setDeletingId] = useState<string>();

  // `nodes` stays undefined until missions are there, which keeps loading apart from an empty
  // list. The blank div at the end leaves room for the create button.
  return (
    <ConsoleRootLayout page="ConsoleMissions" paymentType={paymentType} margin>
      <Typography variant="h3" component="h1" sx={{ pt: 5 }}>
        {t('title')}
      </Typography>
      <FilterMenu labels={orders.map((label) => t(label))} value={order} onChange={onSort} />
      <MissionAddButton />
      <InfiniteList
        {...list}
        nodes={missions?.edges.map(({ node }) => <ConsoleMissionCard key={node.id} mission={node} onDelete={setDeletingId} />)}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('emptyMission')}
        loadingComponent={<ConsoleMissionCardSkeleton count={4} />}
      />
      <div style={{ height: createButtonSpace }} />
      <DeleteMissionDialog missionId={deletingId} onClose={() => setDeletingId(undefined)} onDelete={onDelete} />
    </ConsoleRootLayout>
  );
}

export const ConsoleMissionsContainer = createContainer(useConsoleMissions, ConsoleMissionsTemplate);
