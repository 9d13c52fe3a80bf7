import type { ApolloClient } from '@apollo/client';
import type { PageInput } from '~/data/types/schema.generated';
import { type LiveComment, newestComments } from './comments';
import { GetOlderCommentsDocument, type GetOlderCommentsQueryVariables } from './LiveEvents.generated';

const furtherLimit = 100;

interface Reach {
  /** Ids of earlier comments: reading ends with the page that has one of them. */
  known: ReadonlySet<string>;
  /** So many comments are enough. */
  most: number;
}

/** Reads what was said in a stream, from the newest comment back. The list on screen doesn't take part in it. */
export async function readBack(client: ApolloClient, id: string, { known, most }: Reach) {
  const said: LiveComment[] = [];
  let pageInput: PageInput | undefined = newestComments(id).pageInput;
  while (pageInput) {
    const variables: GetOlderCommentsQueryVariables = { id, pageInput };
    const { data } = await client.query({ query: GetOlderCommentsDocument, variables, fetchPolicy: 'no-cache' });
    const { edges = [], pageInfo } = data?.liveStreamComments ?? {};
    const page = edges.flatMap(({ node }) => (node ? [node as LiveComment] : []));
    said.push(...page);
    const isEnough = said.length >= most || page.some((comment) => known.has(comment.id));
    const cursor = pageInfo?.hasNextPage && pageInfo.endCursor;
    // A cursor that stands still would bring the same page for ever.
    pageInput = isEnough || !cursor || cursor === pageInput.cursor ? undefined : { limit: furtherLimit, cursor };
  }
  return said;
}
