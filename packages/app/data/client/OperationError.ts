import type { Answer } from './answer';

/** One entry of `errors` in a GraphQL response. */
export interface GraphQLErrorEntry {
  message: string;
  path?: readonly (string | number)[];
  extensions?: {
    /** Written by the server for the user. */
    userMessage?: string;
    errorCode?: string;
    /** Of the page where a card's bank asks its customer to confirm the card. */
    confirmationUrl?: string;
    exception?: { details?: InputViolation[] };
  };
}

/** What is wrong with one input field; `path` begins with the field's name. */
interface InputViolation {
  path: (string | number)[];
  type: string;
  message: string;
}

/** The error of every failed query, mutation and subscription. */
export class OperationError extends Error {
  override name = 'OperationError';
  /** In the order of the answer; empty when the request itself failed. */
  readonly graphQLErrors: readonly GraphQLErrorEntry[];
  /** Selects the message to show when the server sent none. */
  readonly code?: string;
  /** Partial data that came with the errors. Its nulls only mean that something couldn't be read. */
  readonly data?: Answer['data'];

  constructor(
    message: string,
    { graphQLErrors = [], code, data, cause }: Partial<Pick<OperationError, 'graphQLErrors' | 'code' | 'data' | 'cause'>> = {},
  ) {
    super(message, { cause });
    this.graphQLErrors = graphQLErrors;
    this.code = code;
    this.data = data;
  }

  get errorCode() {
    return this.graphQLErrors[0]?.extensions?.errorCode;
  }
}

/** For a request without a proper answer: no network, a broken server, a lost connection. */
export function transportError(cause: unknown) {
  return new OperationError('The server could not be reached.', { code: 'auth/network-request-failed', cause });
}

export function toOperationError(error: unknown) {
  return error instanceof OperationError ? error : transportError(error);
}

export function isTransportError(error: unknown) {
  return error instanceof OperationError && error.graphQLErrors.length === 0;
}

/**
 * Whether the server has refused the operation. After any other error it may have been done all the same: a server that crashes
 * after its work also answers with `errors`.
 */
export const isRefusal = (error: unknown) => error instanceof OperationError && hasRefusal(error.graphQLErrors);

/** Whether an answer's list of errors is a refusal. */
export function hasRefusal(errors: readonly GraphQLErrorEntry[]) {
  const { userMessage, errorCode, exception } = errors[0]?.extensions ?? {};
  return !!(userMessage || errorCode || exception?.details);
}

/** Whether a failed mutation may have been done all the same: no answer came, or one that isn't a refusal. */
export const isOutcomeUnknown = (error: unknown) => error instanceof OperationError && !isRefusal(error);
