import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import type { ItemType } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import type { ConsoleItemForm } from '../shared/itemForm';
import { createItemInput } from './createItemInput';
import { useCreateItem } from './useCreateItem';

export function useConsoleItemCreate() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const createItem = useCreateItem();
  const upload = useFileUpload('consoleItemCreate');

  return {
    state: { resourceType: (router.query.resourceType ?? 'image') as ItemType, upload },
    actions: {
      async onSubmit(form: ConsoleItemForm) {
        await createItem(createItemInput(form, user?.uid ?? ''));
        router.goBack(routerPages.ConsoleItems);
      },
    },
  };
}
