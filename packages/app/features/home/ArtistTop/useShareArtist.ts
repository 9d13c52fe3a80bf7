/*
 * Builds a link to the artist's page and hands it to the device's share function, as one
 * asynchronous action.
 */
import { share } from '~/core/device/share';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { createDynamicLink } from '~/core/links/createDynamicLink';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface SharedArtist {
  displayName: string;
  profileText?: string | null;
  avatar: { uri: string | null } | null;
}

/** Shares the artist's page. No error is shown if the device can neither share nor copy. */
export function useShareArtist(artistId: string, artist: SharedArtist | null | undefined) {
  const { t } = useTranslator();
  const { routerPages, generatePath } = useRouter();

  // The link has to be awaited first, since `share` needs its URL. Only a rejection of `share` is
  // swallowed here; one from `createDynamicLink` passes on to `useAsyncAction`.
  const [onClickShare] = useAsyncAction(async () => {
    const title = `${artist?.displayName} | ${t('metaTitle')}`;
    const { value } = await createDynamicLink({
      path: generatePath(routerPages.ArtistTop, { artistId }),
      socialMeta: { title: t('metaTitle'), description: t('metaDescription'), imageUrl: artist?.avatar?.uri ?? '' },
    });
    // With `||`, an empty profile text also gives way to the general title.
    await share({ title, text: artist?.profileText || t('metaTitle'), url: value, dialogTitle: title }).catch(() => undefined);
  });
  return onClickShare;
}
