import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMutation } from '~/data/client/useMutation';
import { ConsolePostDocument } from '../shared/ConsolePost.generated';
import type { CreatePostInput } from '~/data/types/schema.generated';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { everyStatus } from '../shared/useConsolePosts';
import { CreatePostDocument } from './ConsolePostCreate.generated';

export function useCreatePost() {
  const { user } = useCurrentUser();
  const [create] = useMutation(CreatePostDocument);
  return useCreateListed({
    create: async (inputs: CreatePostInput) => (await create({ variables: { inputs } })).data.createPost,
    list: { query: ConsolePostDocument, variables: { artistId: user?.uid ?? '', status: everyStatus } },
    readRows: ({ artist }) => artist?.posts?.edges,
    told: ['content', 'resourceType', 'isPremium'],
  });
}
