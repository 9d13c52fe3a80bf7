/*
 * Frames the detail page of a user's item: the artist's theme, a modal header with an information
 * button, the page title, and either a skeleton or the body. The state comes from
 * `useUserItemDetail`; only the explanation dialog's open state is kept here.
 */
import { Fade, IconButton } from 'morvel-ui';
import { useState } from 'react';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { OwnedItemDetailSkeleton } from '../shared/ownedItem/OwnedItemDetailSkeleton';
import { ItemExplanationModal } from './ItemExplanationModal';
import { UserItemDetailBody } from './UserItemDetailBody';
import { useUserItemDetail } from './useUserItemDetail';

export function UserItemDetailTemplate({ state }: ViewProps<typeof useUserItemDetail>) {
  const { t } = useTranslator('userItemDetail');
  const { routerNames } = useRouter();
  // Kept at this level because the button that opens the dialog sits in the header, outside the
  // body, and so works while the skeleton is shown too.
  const [explanationOpen, setExplanationOpen] = useState(false);
  // In this hook `loading` just means that there is no item, so it stays true after a failed load
  // as well. `failure` is what tells the two apart, and it goes to `BaseLayout`.
  const { loading, item, user, failure } = state;

  return (
    <ArtistThemeProvider artistId={item?.issuedArtist?.id}>
      <SafeAreaContainer>
        <BaseLayout
          isFullScreen
          failure={failure}
          header={{
            back: true,
            type: 'modal',
            right: <IconButton.Error aria-label={t('infoTitle')} onClick={() => setExplanationOpen(true)} />,
          }}
        >
          <PageMeta title={item?.title || routerNames.UserItemDetail} />
          <Fade sx={{ height: '100%' }}>
            {loading ? <OwnedItemDetailSkeleton /> : <UserItemDetailBody {...state} avatarUri={user?.avatar?.uri ?? ''} />}
          </Fade>
        </BaseLayout>
        <ItemExplanationModal open={explanationOpen} onClose={() => setExplanationOpen(false)} />
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

export const UserItemDetailContainer = createContainer(useUserItemDetail, UserItemDetailTemplate);
