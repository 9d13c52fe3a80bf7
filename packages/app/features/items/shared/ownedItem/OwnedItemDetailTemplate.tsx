/*
 * Frames the detail page of an owned item: artist theme, safe area, a header with close, share and
 * help, and content that depends on `state`. An item that is present wins over `loading`, so
 * loading again keeps it on screen; without one, loading gives the skeleton and anything else the
 * not-found text. The actions pass through to the body, except for share, which the header calls
 * itself.
 */
import Typography from '@mui/material/Typography';
import { Fade, IconButton } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import type { Failure } from '~/core/screen/getLoadFailure';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { OwnedItemDetailBody } from './OwnedItemDetailBody';
import { OwnedItemDetailSkeleton } from './OwnedItemDetailSkeleton';
import type { OwnedItem, useOwnedItemActions } from './useOwnedItemActions';

/**
 * Taken from the hook's return type, so an action added there becomes a prop here and flows on to
 * the body through `...actions`.
 */
type OwnedItemActions = ReturnType<typeof useOwnedItemActions>;

export interface OwnedItemDetailTemplateProps extends OwnedItemActions {
  state: {
    loading: boolean;
    portfolio?: OwnedItem | null;
    /**
     * Only 'failed' is handed to `BaseLayout`; any other value is dropped, and the content is then
     * chosen by `item` and `loading` alone.
     */
    failure?: Failure;
  };
  /** Without it, closing goes back. */
  onClose?: () => void;
}

/** The full-screen page of an item that the fan owns; also used inside a modal. */
export function OwnedItemDetailTemplate({ state, onClickShare, onClose, ...actions }: OwnedItemDetailTemplateProps) {
  const { t } = useTranslator('ownedItemDetail');
  const { router, routerNames } = useRouter();
  const help = useExternalLink(helpPageUrl('ownedItemDetail'));
  const { loading, portfolio, failure } = state;
  // While it is undefined, the share button is hidden, the theme gets no artist id and the page
  // title falls back to the route's name.
  const item = portfolio?.item;

  return (
    <ArtistThemeProvider artistId={item?.issuedArtist?.id}>
      <SafeAreaContainer>
        <BaseLayout
          isFullScreen
          // If the item doesn't exist, the page itself says so.
          failure={failure === 'failed' ? failure : undefined}
          header={{
            left: <IconButton.Close size="medium" edge="start" onClick={() => (onClose ?? router.goBack)()} />,
            right: (
              <>
                {item && <IconButton.Share size="small" color="primary.main" onClick={() => onClickShare()} />}
                <IconButton.Help size="small" {...help} />
              </>
            ),
          }}
        >
          <PageMeta title={item?.title || routerNames.OwnedItemDetail} />
          {item ? (
            <Fade sx={{ height: '100%' }}>
              <OwnedItemDetailBody loading={loading} portfolio={portfolio} item={item} {...actions} />
            </Fade>
          ) : loading ? (
            <OwnedItemDetailSkeleton />
          ) : (
            <Typography sx={{ p: 7, textAlign: 'center' }}>{t('itemNotFound')}</Typography>
          )}
        </BaseLayout>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}
