import type { TypedDocumentNode } from '@apollo/client';
import { useMutation } from '~/data/client/useMutation';
import type { CommunityCommentInput, CommunityCommentLikeUnlikeInput } from '~/data/types/schema.generated';
import { type CommentLike, toOptimisticLike } from './types';
import type { CommentFormValues } from './useCommentForm';
import type { ReplyToState } from './useReplyToReply';

type LikeDocument = TypedDocumentNode<object, { inputs: CommunityCommentLikeUnlikeInput }>;

/** Threads, items and missions have mutations of their own, which only differ in their names. */
export interface CommunityDocuments {
  create: TypedDocumentNode<object, { id: string; inputs: CommunityCommentInput }>;
  remove: TypedDocumentNode<object, { id: string; commentId: string }>;
  like: LikeDocument;
  unlike: LikeDocument;
}

interface CommunityCommentsOptions {
  id: string;
  artistId?: string | null;
  /** Which comment the next one replies to. */
  replyTo: ReplyToState;
}

/** Sends, deletes and likes the comments on one thread, item or mission, as `useCommentActions` needs it. */
export function useCommunityComments(documents: CommunityDocuments, { id, artistId, replyTo }: CommunityCommentsOptions) {
  const [create] = useMutation(documents.create);
  const [remove] = useMutation(documents.remove);
  const [like] = useMutation(documents.like);
  const [unlike] = useMutation(documents.unlike);

  return {
    send({ content, resources }: CommentFormValues) {
      const files = resources?.flatMap(({ tmpPath }) => (tmpPath ? [{ tmpPath }] : []));
      const { replyToCommentId: replyToId, replyToAccountId } = replyTo;
      const inputs = { artistId: artistId ?? '', replyToId, replyToAccountId, content, resources: files ?? null };
      return create({ variables: { id, inputs } });
    },
    remove: (commentId: string) => remove({ variables: { id, commentId } }),
    sendLike(change: CommentLike) {
      const [act, document] = change.isLike ? [unlike, documents.unlike] : [like, documents.like];
      return act({
        variables: { inputs: { commentId: change.commentId, id: change.id ?? id } },
        optimisticResponse: () => ({ [getFieldName(document)]: { __typename: 'Comment', ...toOptimisticLike(change) } }),
      });
    },
  };
}

/** The name of the only field that a mutation selects. */
function getFieldName({ definitions: [mutation] }: LikeDocument) {
  const field = mutation?.kind === 'OperationDefinition' && mutation.selectionSet.selections[0];
  return field && field.kind === 'Field' ? field.name.value : '';
}
