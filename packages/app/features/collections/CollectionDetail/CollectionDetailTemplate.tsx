/*
 * Puts the page of a collection together: the skeleton until there is a collection, then the image
 * header, texts, owner summary, share button and a tab for each label. It holds the ref of the
 * scroll area, which BaseLayout fills and the image header listens to. State and actions come from
 * useCollectionDetail through the container.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useRef } from 'react';
import { BaseLayout, type ScrollArea } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionDetailHeader } from './CollectionDetailHeader';
import { CollectionDetailHeaderText } from './CollectionDetailHeaderText';
import { CollectionDetailSkeleton } from './CollectionDetailSkeleton';
import { CollectionItemsGrid } from './CollectionItemsGrid';
import { CollectionOwnerSummary } from './CollectionOwnerSummary';
import { type PartialCollection, useCollectionDetail } from './useCollectionDetail';

type CollectionDetailTemplateProps = ViewProps<typeof useCollectionDetail>;

export function CollectionDetailTemplate({ state, ...actions }: CollectionDetailTemplateProps) {
  const { routerNames } = useRouter();
  // Null during the first render. React attaches refs before it runs effects, so the effect in
  // CollectionDetailHeader can read it.
  const scrollArea = useRef<ScrollArea>(null);
  const { collection, user, failure } = state;

  // The layout shows its own header only on a failure. Otherwise the skeleton or
  // CollectionDetailHeader brings a bar that lies over the image, and a second one would take up
  // space above it.
  return (
    <ArtistThemeProvider artistId={collection?.artistId ?? undefined}>
      <SafeAreaContainer isFullScreenPage>
        <BaseLayout ref={scrollArea} isFullScreen failure={failure} header={failure && { back: true, type: 'modal' }}>
          <PageMeta title={[routerNames.CollectionDetail, collection?.title, user?.displayName]} />
          {!collection ? (
            <CollectionDetailSkeleton />
          ) : (
            <>
              <CollectionDetailHeader
                title={collection.title}
                artistId={collection.artistId}
                imageUri={collection.thumbnail?.uri}
                scrollArea={scrollArea}
              />
              <CollectionDetailHeaderText {...collection} />
              {user && state.isProgressKnown && <CollectionOwnerSummary user={user} collection={collection} />}
              <CollectionShareBar onClickShare={actions.onClickShare} />
              <LabelPanels state={state} collection={collection} {...actions} />
            </>
          )}
        </BaseLayout>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

function CollectionShareBar({ onClickShare }: { onClickShare: () => unknown }) {
  const { t } = useTranslator('collectionDetail');
  return (
    <Stack direction="row" sx={{ justifyContent: 'flex-end', px: 5 }}>
      <Button variant="text" color="inherit" onClick={onClickShare}>
        <Stack sx={{ alignItems: 'center' }}>
          <Icons.Share />
          <Typography variant="overline">{t('share')}</Typography>
        </Stack>
      </Button>
    </Stack>
  );
}

interface LabelPanelsProps extends Pick<CollectionDetailTemplateProps, 'state' | 'onChangeLabel'> {
  collection: PartialCollection;
}

function LabelPanels({ state, collection, onChangeLabel }: LabelPanelsProps) {
  // A label without a name becomes an empty text instead of being dropped, so the indexes stay
  // those of `collection.labels`.
  const labels = collection.labels?.map(({ name }) => name ?? '') ?? [];
  // The first tab stands for the empty label. With the labels A and B, index 1 calls
  // onChangeLabel('B') and index 0 calls it with ''; for a label that is not in the list, indexOf
  // gives -1 and Math.max makes it 0. Without labels there is still one panel, under a hidden
  // label, so the items stay in view. The panels all get the same `state.items`, and nothing here
  // filters them by label.
  return (
    <FullWidthTabs
      labels={labels}
      value={Math.max(0, labels.indexOf(state.label))}
      onChange={(index) => onChangeLabel((index > 0 && labels[index]) || '')}
      hiddenLabel={!labels.length}
      disableAnimateTransitions
    >
      {(labels.length ? labels : ['']).map((label) => (
        <Box key={label} sx={{ px: 5, py: 4 }}>
          <CollectionItemsGrid collection={collection} items={state.items} userId={state.userId} list={state.list} />
        </Box>
      ))}
    </FullWidthTabs>
  );
}

export const CollectionDetailContainer = createContainer(useCollectionDetail, CollectionDetailTemplate);
