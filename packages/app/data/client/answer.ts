import { type GraphQLErrorEntry, hasRefusal, OperationError, transportError } from './OperationError';

/** The signed-in account's ID token, null for a guest. Rejects if there is an account but no token can be fetched. */
export type GetAccessToken = () => Promise<string | null>;

/** The body of a GraphQL response. */
export interface Answer {
  data?: Record<string, unknown> | null;
  errors?: GraphQLErrorEntry[];
}

export function readAnswer({ data, errors }: Answer) {
  if (errors?.length) throw new OperationError(errors[0]?.message ?? '', { graphQLErrors: errors, data });
  if (!data) throw transportError(new Error('The answer holds neither data nor errors.'));
  return data;
}

/** Whether a mutation succeeded despite errors in its answer: those of nested fields come from reading the result. */
export const succeededDespiteErrors = ({ data, graphQLErrors }: OperationError) =>
  !!data && Object.values(data).every(Boolean) && !hasRefusal(graphQLErrors.filter(({ path = [] }) => path.length < 2));
