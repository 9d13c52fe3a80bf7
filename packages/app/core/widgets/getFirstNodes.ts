/** The first rows of a cached list, to which another screen may have added hundreds. */
export const getFirstNodes = <Node>(page: { edges?: readonly { node: Node }[] | null } | null | undefined, count = 20) =>
  page?.edges?.slice(0, count).map(({ node }) => node);
