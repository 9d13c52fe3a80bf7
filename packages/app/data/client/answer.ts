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

/** Whether a mutation was done although its answer came with errors: they refuse nothing, and there is something of what it made. */
export const isDoneAllTheSame = ({ data, graphQLErrors }: OperationError) =>
  !!data &&
  !isRefused(graphQLErrors) &&
  Object.values(data).every((made) =>
    Object.entries(made ?? {}).some(([name, value]) => name !== '__typename' && value !== null),
  );
