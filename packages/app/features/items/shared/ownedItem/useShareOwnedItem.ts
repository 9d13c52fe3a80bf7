/*
 * Builds the title, text and picture for an item, has a dynamic link made to its detail page and
 * passes all of it to the share function of the device. The link has to exist first, since its
 * `value` is the address that is shared.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { share } from '~/core/device/share';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { createDynamicLink } from '~/core/links/createDynamicLink';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { useTranslator } from '~/locales/useTranslator';

/** Shares a link to the item as others see it: on its owner's page. */
export function useShareOwnedItem(item: ItemDescriptionFragment | null | undefined) {
  const { t } = useTranslator();
  const { user } = useCurrentUser();
  const { routerPages, generatePath } = useRouter();
  const { showError } = useMessage();

  const [onClickShare] = useAsyncAction(async () => {
    // The path needs both ids, and the user's comes from the session, so the item has to belong to
    // whoever is signed in.
    if (!item || !user) return;
    const title = item.title || t('metaTitle');
    const description = item.description ?? item.metadata?.ticket?.description ?? t('metaDescription');
    const link = await createDynamicLink({
      path: generatePath(routerPages.UserItemDetail, { userId: user.uid, itemId: item.id }),
      socialMeta: { title, description, imageUrl: item.ogp?.uri ?? '' },
    });
    // This catch covers the sharing alone; a failure to make the link rejects the whole action
    // instead.
    await share({ title, text: description, url: link.value, dialogTitle: title }).catch(showError);
  });
  return onClickShare;
}
