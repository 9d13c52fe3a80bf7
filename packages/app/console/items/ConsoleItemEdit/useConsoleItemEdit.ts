import { useMemo } from 'react';
import { whyMissing } from '~/core/frame/whyMissing';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { ArtistUpdateItemInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { ArtistUpdateItemDocument, ConsoleItemEditDocument } from './ConsoleItemEdit.generated';
import { toItemForm } from './toItemForm';

export function useConsoleItemEdit() {
  const { router, routerPages, generatePath } = useRouter();
  const { itemId = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ConsoleItemEditDocument, { variables: { itemId } });
  const [update] = useMutation(ArtistUpdateItemDocument);
  const upload = useFileUpload('consoleItemCreate');
  const item = answer.data?.item;
  const stored = useMemo(() => item && toItemForm(item), [item]);

  return {
    state: { stored, upload, failure: whyMissing(answer, stored) },
    actions: {
      onSubmit: (inputs: ArtistUpdateItemInput) => update({ variables: { artistUpdateItemId: itemId, inputs } }),
      onLeave() {
        if (isOnScreen()) router.goBack(generatePath(routerPages.ConsoleItemDetail, { itemId }));
      },
    },
  };
}
