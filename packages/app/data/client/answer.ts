import { type GraphQLFailure, isRefused, OperationError, transportError } from './OperationError';

/** The signed-in account's ID token, null for a guest. Never rejects. */
export type GetAccessToken = () => Promise<string | null>;

/** What comes back for an operation, by request or by socket. */
export interface Answer {
  data?: Record<string, unknown> | null;
  errors?: GraphQLFailure[];
}

export function readAnswer({ data, errors }: Answer) {
  if (errors?.length) throw new OperationError(errors[0]?.message ?? '', { graphQLErrors: errors, data });
  if (!data) throw transportError(new Error('The answer holds neither data nor errors.'));
  return data;
}

/**
 * Whether a mutation was done although its answer has errors: errors from inside the answer can't refuse what was done by then.
 */
export const succeededDespiteErrors = ({ data, graphQLErrors }: OperationError) =>
  !!data && Object.values(data).every(Boolean) && !isRefused(graphQLErrors.filter(({ path = [] }) => path.length < 2));
