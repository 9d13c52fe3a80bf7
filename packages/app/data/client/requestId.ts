import { type ApolloClient, ApolloLink, type OperationVariables, type TypedDocumentNode } from '@apollo/client';
import { tap } from 'rxjs';
import { getCacheAccount, onAccountChange } from './account';
import { succeededDespiteErrors } from './answer';
import { isOutcomeUnknown, toOperationError } from './OperationError';
import { retryUntilAnswered } from './retryUntilAnswered';

/** Options of a mutation. With `affectedQuery` it counts as a payment, whose idempotency key survives a reload. */
export interface PaymentOptions {
  /**
   * A query for what the payment changes, such as the user's points. It is refetched after each try, and repeated until the
   * server answers.
   */
  affectedQuery?: Pick<ApolloClient.QueryOptions, 'query' | 'variables'>;
  /** In milliseconds: how long after its last try the same payment still has the same key. */
  idempotencyWindow?: number;
  /** In milliseconds, instead of the usual timeout. */
  timeout?: number;
}

interface Payment {
  requestId: string;
  keptUntil: number;
  /** The last try was refused, so the payment isn't pending. Its key is kept, since an earlier try may still arrive. */
  isRefused?: boolean;
}

const prefix = 'app.payment.';
const quarterOfAnHour = 15 * 60_000;

/** Keys of mutations whose outcome is unknown, except payments that are stored on the device. */
const failed = new Map<string, string>();
/** The same for likes, and for what a thread sends by itself as it opens. */
const failedLikes = new Map<string, string>();
const isLike = (operationName = '') => /^(un)?like|^UpdateThreadUnread$/i.test(operationName);

/** The storage key of a mutation: its account, operation and variables. */
const getStorageKey = (operationName: string | undefined, variables: unknown) =>
  `${prefix}${getCacheAccount()} ${JSON.stringify([operationName, variables])}`;

/** Uses `localStorage` and ignores its errors: if it is full or forbidden, users must still be able to log in and pay. */
function onDevice<Result>(callback: (storage: Storage) => Result): Result | undefined {
  try {
    return callback(localStorage);
  } catch {
    return undefined;
  }
}

/** Payments are on the device, since users who have waited too long reload the page, or open another tab, and pay again. */
function readPayment(storageKey: string): Payment | undefined {
  const payment = JSON.parse(onDevice((storage) => storage.getItem(storageKey)) ?? '{}');
  return payment.keptUntil > Date.now() ? payment : undefined;
}

const keepPayment = (storageKey: string, payment: Payment) =>
  onDevice((storage) => storage.setItem(storageKey, JSON.stringify(payment)));
const removePayment = (storageKey: string) => onDevice((storage) => storage.removeItem(storageKey));

onAccountChange((_account, ended) => {
  for (const key of onDevice(Object.keys) ?? []) {
    const isOver = key.startsWith(`${prefix}${ended} `) || (key.startsWith(prefix) && !readPayment(key));
    // The release before this one used the second name.
    if (isOver || key.startsWith('app.openRequest.')) removePayment(key);
  }
});

/** The client of the latest request. Opening a live stream replaces the client, and a refetch must reach the cache in use. */
let latestClient: ApolloClient;

const createRequestId = () => [...crypto.getRandomValues(new Uint32Array(4))].map((part) => part.toString(36)).join('-');

/**
 * Sends an idempotency key, `requestId`, with each mutation. The same mutation, sent again after its answer got lost, has the
 * same key, and the server processes a key once: so nobody pays twice, and no comment appears twice. "The same" means its
 * operation, its variables and the account.
 *
 * A payment has its key from the first try until an answer comes. Any other mutation keeps its key only after an unknown outcome,
 * and until some mutation succeeds: after a like and an unlike, the next like is a new one. But a like ends the keys of likes
 * alone: fans often like something before they send a comment again.
 */
export const createRequestIdLink = () =>
  new ApolloLink((operation, forward) => {
    latestClient = operation.client;
    if (operation.operationType !== 'mutation') return forward(operation);
    const { operationName, variables, getContext } = operation;
    const { affectedQuery, idempotencyWindow = quarterOfAnHour } = getContext() as PaymentOptions;
    const storageKey = getStorageKey(operationName, variables);
    const kept = isLike(operationName) ? failedLikes : failed;
    const earlier = (affectedQuery && readPayment(storageKey)?.requestId) ?? kept.get(storageKey);
    const requestId = earlier ?? createRequestId();
    const payment = { requestId, keptUntil: Date.now() + idempotencyWindow };
    operation.extensions.requestId = requestId;
    if (affectedQuery) keepPayment(storageKey, payment);
    // Read now: when this try fails, another one may have been answered, and its payment removed.
    const isKept = !!readPayment(storageKey);

    function end() {
      if (affectedQuery) removePayment(storageKey);
      failedLikes.clear();
      if (kept === failed) failed.clear();
    }
    function fail(error: unknown) {
      const failure = toOperationError(error);
      if (succeededDespiteErrors(failure)) return end();
      if (isOutcomeUnknown(failure)) return void (isKept || kept.set(storageKey, requestId));
      // An earlier try may have been done, and this one refused for another reason, such as an expired token.
      if (affectedQuery && earlier) keepPayment(storageKey, { ...payment, isRefused: true });
      else if (affectedQuery) removePayment(storageKey);
    }
    const fetchAffected = () =>
      latestClient.query({
        ...affectedQuery,
        fetchPolicy: 'network-only',
        context: { queryDeduplication: false },
      } as ApolloClient.QueryOptions);
    const refetchAffected = () => void (affectedQuery && retryUntilAnswered(fetchAffected));
    return forward(operation).pipe(tap({ next: end, error: fail, finalize: refetchAffected }));
  });

/** Whether this payment was sent and its outcome is still unknown. Sending it again can't charge twice, so it needs no balance. */
export function isPaymentPending<Variables extends OperationVariables>(
  { definitions }: TypedDocumentNode<unknown, Variables>,
  variables: NoInfer<Variables>,
) {
  const [mutation] = definitions;
  const name = mutation?.kind === 'OperationDefinition' ? mutation.name?.value : undefined;
  const payment = readPayment(getStorageKey(name, variables));
  return !!payment && !payment.isRefused;
}
