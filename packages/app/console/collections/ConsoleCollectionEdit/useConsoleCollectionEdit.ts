import { useMemo } from 'react';
import { whyMissing } from '~/core/frame/whyMissing';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { UpdateCollectionInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { ConsoleCollectionEditDocument } from './ConsoleCollectionEdit.generated';
import { toCollectionForm } from './toCollectionForm';
import { UpdateCollectionDocument } from '../shared/UpdateCollection.generated';

export function useConsoleCollectionEdit() {
  const { router, routerPages, generatePath } = useRouter();
  const { collectionId = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ConsoleCollectionEditDocument, { variables: { id: collectionId } });
  const [update] = useMutation(UpdateCollectionDocument);
  const upload = useFileUpload('consoleCollectionCreate');
  const collection = answer.data?.collection;
  const stored = useMemo(() => collection && toCollectionForm(collection), [collection]);

  return {
    state: { stored, upload, failure: whyMissing(answer, stored) },
    actions: {
      onSubmit: (input: Omit<UpdateCollectionInput, 'id'>) => update({ variables: { input: { id: collectionId, ...input } } }),
      onLeave() {
        if (isOnScreen()) router.goBack(generatePath(routerPages.ConsoleCollectionDetail, { collectionId }));
      },
    },
  };
}
