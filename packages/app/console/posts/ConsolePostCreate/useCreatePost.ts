/*
 * Configures `useCreateListed` for posts: how one is created under a request id, which query lists
 * the artist's posts, which properties are used for matching, and how an existing post is
 * corrected. What a correction may change depends on that post's status.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { type CreatePostInput, PostStatus } from '~/data/types/schema.generated';
import { ConsolePostDocument } from '../shared/ConsolePost.generated';
import { UpdatePostDocument } from '../shared/UpdatePost.generated';
import { everyStatus } from '../shared/useConsolePosts';
import { CreatePostDocument } from './ConsolePostCreate.generated';

/**
 * `as const` keeps the literal type when this is spread into `fixed`; a plain array would widen it
 * to `string`.
 */
const hour = ['publishedAt'] as const;

export function useCreatePost() {
  const { user } = useCurrentUser();
  const { routerPages, generatePath } = useRouter();
  const [create] = useMutation(CreatePostDocument);
  const [update] = useMutation(UpdatePostDocument);
  return useCreateListed({
    create: async (inputs: CreatePostInput, requestId: string) =>
      (await create({ variables: { inputs }, requestId })).data.createPost,
    list: { query: ConsolePostDocument, variables: { artistId: user?.uid ?? '', status: everyStatus } },
    readRows: ({ artist }) => artist?.posts?.edges,
    matchBy: ['content', 'resourceType', 'isPremium'],
    correction: {
      // `planId` defaults to null because JSON drops undefined, which then couldn't tell the
      // server to clear a plan. `publishedAt` is sent only for a scheduled post, in line with
      // `fixed`, which lists it for the other statuses.
      update: ({ id: postId, status }, { content, isPremium, planId = null, publishedAt }) =>
        update({
          variables: { postId, inputs: { content, isPremium, planId, ...(status === PostStatus.Scheduled && { publishedAt }) } },
        }),
      // A published post can't be scheduled any more.
      fixed: ({ status }) => ['resource', 'resources', 'withTwitter', ...(status === PostStatus.Scheduled ? [] : hour)],
      page: ({ id: postId }) => generatePath(routerPages.ConsolePostDetail, { postId }),
    },
  });
}
