/*
 * Loads the collection named in the URL as a form record, and supplies the upload, the update and
 * the way back to the detail page. The record is null or undefined for a collection that was not
 * found, as toCollectionForm is then not called.
 */
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { UpdateCollectionInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { UpdateCollectionDocument } from '../shared/UpdateCollection.generated';
import { ConsoleCollectionEditDocument } from './ConsoleCollectionEdit.generated';
import { toCollectionForm } from './toCollectionForm';

export function useConsoleCollectionEdit() {
  const { router, routerPages, generatePath } = useRouter();
  const { collectionId = '' } = router.query;
  const { record, failure } = useStoredRecord(
    ConsoleCollectionEditDocument,
    { id: collectionId },
    ({ collection }) => collection && toCollectionForm(collection),
  );
  const [update] = useMutation(UpdateCollectionDocument);
  const upload = useFileUpload('consoleCollectionCreate');

  return {
    state: { record, upload, failure },
    actions: {
      // The id comes from the URL. The input's type leaves it out, so the form has no say in which
      // collection is changed.
      onSubmit: (input: Omit<UpdateCollectionInput, 'id'>) => update({ variables: { input: { id: collectionId, ...input } } }),
      onLeave: () => router.goBack(generatePath(routerPages.ConsoleCollectionDetail, { collectionId })),
    },
  };
}
