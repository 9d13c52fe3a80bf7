import { OperationError } from '~/data/client/OperationError';

const message = 'It exists already, as it was first sent.';

/**
 * What was sent first exists, and can't be brought to what was typed since. The message about it leads to that page.
 * To whoever handles it this is a refusal like the server's own.
 */
export class FirstVersionError extends OperationError {
  constructor(readonly page: string) {
    super(message, { graphQLErrors: [{ message }] });
  }
}
