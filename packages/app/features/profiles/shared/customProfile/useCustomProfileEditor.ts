import { useRouter } from '~/core/router/useRouter';
import type { Failure } from '~/core/screen/getLoadFailure';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { UpdateCustomProfileDocument } from '~/data/documents/UpdateCustomProfile.generated';
import type { CustomProfileItem } from './selection';

interface CustomProfileEditorOptions {
  /** Which of the two is changed. The other one stays as it is. */
  field: 'wallpaperItemId' | 'avatarItemId';
  /** The fan's items for it; undefined until they are known. */
  items: CustomProfileItem[] | undefined;
  /** The item that the profile has now. */
  current: CustomProfileItem;
  list: PagedList;
  failure: Failure | undefined;
}

/** Saves an item, or none, as the profile's wallpaper or avatar, and goes back. */
export function useCustomProfileEditor({ field, items, current, list, failure }: CustomProfileEditorOptions) {
  const { router } = useRouter();
  const [updateCustomProfile] = useMutation(UpdateCustomProfileDocument);

  return {
    state: {
      loading: list.loading,
      failure,
      items: items ?? [],
      list,
      default: current,
    },
    actions: {
      async onSaveCustomProfile(itemId: string | null) {
        await updateCustomProfile({ variables: { updateCustomProfileInputs: { [field]: itemId } } });
        router.goBack();
      },
    },
  };
}
