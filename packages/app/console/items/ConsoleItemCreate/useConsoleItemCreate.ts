/*
 * Runs the item creation screen: the item type comes from the URL, and a submitted form is turned
 * into one mutation's input, after which the user goes back to the item list.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { ItemType } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import type { ConsoleItemForm } from '../shared/itemForm';
import { CreateAcceptedItemDocument } from './CreateAcceptedItem.generated';
import { createItemInput } from './createItemInput';

export function useConsoleItemCreate() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const [create] = useMutation(CreateAcceptedItemDocument);
  const upload = useFileUpload('consoleItemCreate');

  // Without a resourceType in the query, the form is for an image.
  return {
    state: { resourceType: (router.query.resourceType ?? 'image') as ItemType, upload },
    actions: {
      async onSubmit(form: ConsoleItemForm) {
        await create({ variables: { inputs: createItemInput(form, user?.uid ?? '') } });
        // Runs only after the mutation resolves. If it rejects, the user stays on the form and the
        // error goes to onSubmit's caller.
        router.goBack(routerPages.ConsoleItems);
      },
    },
  };
}
