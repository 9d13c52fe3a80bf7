/** The first rows of a list, into which another screen may have brought hundreds more. */
export const firstRows = <Node>(page: { edges?: readonly { node: Node }[] | null } | null | undefined, count = 20) =>
  page?.edges?.slice(0, count).map(({ node }) => node);
