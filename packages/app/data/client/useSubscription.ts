import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useSubscription as useApolloSubscription } from '@apollo/client/react';
import { type OperationError, toOperationError } from './OperationError';
import { useGraphqlClient } from './useGraphqlClient';

interface SubscriptionOptions<Data, Variables> {
  variables?: Variables;
  skip?: boolean;
  /** Runs with each event, also with two that come at once. */
  onData?: (data: Data) => void;
  /** For screens that only listen with `onData`: an event doesn't render the screen by itself. */
  ignoreResults?: boolean;
  /**
   * For very frequent events: otherwise each one would stay in the cache and on the device. Fields marked `@client` stay empty.
   */
  fetchPolicy?: 'no-cache';
}

/** The latest event of a subscription. */
export function useSubscription<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { onData, ...options }: SubscriptionOptions<NoInfer<Data>, NoInfer<Variables>> = {},
): { data: Data | undefined; error: OperationError | undefined } {
  const { data, error } = useApolloSubscription(document, {
    client: useGraphqlClient(),
    ...options,
    onData: ({ data: event }: useApolloSubscription.OnDataOptions<Data>) => {
      if (event.data) onData?.(event.data);
    },
  } as never);
  return { data, error: error && toOperationError(error) };
}
