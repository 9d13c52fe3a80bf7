/*
 * Returns a click handler that creates a link to the open collection and hands it to the share
 * dialog. The order matters for the analytics: `click_share` is tracked once the link exists,
 * `click_shareMethod` only after `share` has succeeded.
 */
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { share } from '~/core/device/share';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { createDynamicLink } from '~/core/links/createDynamicLink';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { PartialCollection } from './useCollectionDetail';

const { applicationKey } = EnvironmentConfig;

export function useShareCollection(collection: PartialCollection | null | undefined) {
  const { t } = useTranslator('common');
  const { user } = useCurrentUser();
  const { query } = useRouter().router;
  const { analytics } = useAnalytics();
  const { showError } = useMessage();

  const [onClickShare] = useAsyncAction(async () => {
    // The collection is undefined until the query has answered; a click before that does nothing.
    if (!collection) return;
    const { id, artistId } = collection;
    const title = collection.title ?? t('metaTitle');
    const description = collection.description ?? t('metaDescription');
    // Someone logged in who views the collection c1 of the fan u1 shares
    // /userProfile/u1/collections/c1, and their own uid takes u1's place if the URL names no fan.
    // A guest shares /collections/c1.
    const ownerId = query.userId ?? user?.uid;
    const link = await createDynamicLink({
      path: user ? `/userProfile/${ownerId}/collections/${id}` : `/collections/${id}`,
      socialMeta: { title, description, imageUrl: collection.userCollection?.ogp?.uri ?? '' },
    });

    const parameters = { applicationKey, artistId, collectionId: query.collectionId, name: 'collectionDetail' };
    analytics?.track('click_share', parameters);
    try {
      await share({ title, text: collection.description ?? '', url: link.value, dialogTitle: title });
      analytics?.track('click_shareMethod', parameters);
    } catch (error) {
      // Only a rejected `share` gets here, as the link is created before the `try`.
      showError(error);
    }
  });
  return onClickShare;
}
