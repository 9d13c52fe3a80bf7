import { OperationError } from '~/data/client/OperationError';

const message = 'It exists already, as it was first sent.';

/**
 * Thrown when a lost try did make the thing, and it can't be changed to what the form says now. The message links to that first
 * version. Other code treats it like a refusal by the server.
 */
export class FirstVersionError extends OperationError {
  override name = 'FirstVersionError' as const;

  constructor(readonly openPage: () => void) {
    super(message, { graphQLErrors: [{ message, extensions: { errorCode: 'FIRST_VERSION' } }] });
  }
}
