import type { ApolloClient } from '@apollo/client';
import type { PageInput } from '~/data/types/schema.generated';
import { firstPageVariables, type LiveComment } from './comments';
import { GetOlderCommentsDocument, type GetOlderCommentsQueryVariables } from './LiveEvents.generated';

const furtherPageSize = 100;

interface FetchOptions {
  /** Ids of comments that are on screen already: the page that has one of them is the last to be fetched. */
  known: ReadonlySet<string>;
  /** Stops after so many comments. */
  max: number;
}

/**
 * Fetches comments page by page, the newest first, until it meets one that is known. Neither the cache nor the paged list on
 * screen changes.
 */
export async function fetchMissedComments(client: ApolloClient, id: string, { known, max }: FetchOptions) {
  const comments: LiveComment[] = [];
  let pageInput: PageInput | undefined = firstPageVariables(id).pageInput;
  while (pageInput) {
    const variables: GetOlderCommentsQueryVariables = { id, pageInput };
    const { data } = await client.query({ query: GetOlderCommentsDocument, variables, fetchPolicy: 'no-cache' });
    const { edges = [], pageInfo } = data?.liveStreamComments ?? {};
    const page = edges.flatMap(({ node }) => (node ? [node] : []));
    comments.push(...page);
    const isDone = comments.length >= max || page.some((comment) => known.has(comment.id));
    const cursor = pageInfo?.hasNextPage && pageInfo.endCursor;
    // The same cursor again would fetch the same page for ever.
    pageInput = isDone || !cursor || cursor === pageInput.cursor ? undefined : { limit: furtherPageSize, cursor };
  }
  return comments;
}
