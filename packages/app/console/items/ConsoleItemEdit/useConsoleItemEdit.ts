/*
 * Supplies the item edit screen with the stored item as form values, the file upload, and the
 * actions to save and to leave. The item id comes from the route and serves for loading, saving
 * and the way back to the detail page.
 */
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { ArtistUpdateItemDocument, ConsoleItemEditDocument } from './ConsoleItemEdit.generated';
import { toItemForm } from './toItemForm';

export function useConsoleItemEdit() {
  const { router, routerPages, generatePath } = useRouter();
  const { itemId = '' } = router.query;
  // An empty item is passed on as it is, since toItemForm reads its fields and would throw on
  // null.
  const { record, failure } = useStoredRecord(ConsoleItemEditDocument, { itemId }, ({ item }) => item && toItemForm(item));
  const [update] = useMutation(ArtistUpdateItemDocument);
  const upload = useFileUpload('consoleItemCreate');

  return {
    state: { record, upload, failure },
    actions: {
      onSubmit: (inputs: ArtistUpdateItemInput) => update({ variables: { artistUpdateItemId: itemId, inputs } }),
      onLeave: () => router.goBack(generatePath(routerPages.ConsoleItemDetail, { itemId })),
    },
  };
}
