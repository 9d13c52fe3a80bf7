/*
 * Lays out the console's list of items: a heading with a link to the orders, a button that opens
 * the choice of item type, and the cards, which load page by page. State and operations come from
 * useConsoleItems through the container, and the operations travel on through each card to its
 * menu. The template itself keeps just whether the type sheet is open.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { TextLink } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { CreateButton, createButtonSpace } from '../../shell/CreateButton';
import { ItemTypeSheet } from '../shared/ItemTypeSheet';
import { ConsoleItemCard } from './ConsoleItemCard';
import { ConsoleItemCardSkeleton } from './ConsoleItemCardSkeleton';
import { useConsoleItems } from './useConsoleItems';

/**
 * Whatever comes besides state is spread into each card, so an action added to the hook reaches
 * the cards as a prop too.
 */
export function ConsoleItemsTemplate({ state, ...operations }: ViewProps<typeof useConsoleItems>) {
  const { t } = useTranslator('consoleItems');
  const { routerPages } = useRouter();
  const [choosingType, setChoosingType] = useState(false);

  // The empty div after the list leaves room for the create button below the last card.
  return (
    <ConsoleRootLayout page="ConsoleItems" paymentType={state.paymentType} margin>
      <Stack direction="row" sx={{ alignItems: 'baseline', justifyContent: 'space-between', py: 5 }}>
        <Typography variant="h3" component="h1">
          {t('title')}
        </Typography>
        <TextLink href={routerPages.ConsoleItemOrders} variant="body2">
          {t('purchaseHistory')}
        </TextLink>
      </Stack>
      <CreateButton aria-haspopup="dialog" onClick={() => setChoosingType(true)} />
      <InfiniteList
        {...state.list}
        nodes={state.items?.edges.map(({ node }) => <ConsoleItemCard key={node.id} item={node} {...operations} />)}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('itemEmptyMessage')}
        loadingComponent={<ConsoleItemCardSkeleton count={4} />}
      />
      <div style={{ height: createButtonSpace }} />
      <ItemTypeSheet open={choosingType} onClose={() => setChoosingType(false)} />
    </ConsoleRootLayout>
  );
}

export const ConsoleItemsContainer = createContainer(useConsoleItems, ConsoleItemsTemplate);
