import { type ApolloClient, ApolloLink, type OperationVariables, type TypedDocumentNode } from '@apollo/client';
import { tap } from 'rxjs';
import { getCacheAccount, onAccountChange } from './account';
import { succeededDespiteErrors } from './answer';
import { isOutcomeUnknown, toOperationError } from './OperationError';
import { retryUntilAnswered } from './retryUntilAnswered';

/** What makes a mutation a payment. */
export interface PaymentOptions {
  /**
   * A query for what the payment changes, such as the user's points. It is read anew after each try, until an answer comes, and
   * the screens follow.
   */
  affectedQuery?: Pick<ApolloClient.QueryOptions, 'query' | 'variables'>;
  /** In milliseconds: for how long after its last try the same payment isn't a new one. */
  idempotencyWindow?: number;
  /** In milliseconds: when a try without an answer is given up, if not after the usual time. */
  timeout?: number;
}

interface Payment {
  requestId: string;
  keptUntil: number;
  /** The server has refused the last try, so no earlier one had been done by then. One may still arrive. */
  isRefused?: boolean;
}

const prefix = 'app.payment.';
const quarterOfAnHour = 15 * 60_000;

/** The ids of all other mutations that failed, and of payments that the device doesn't keep. */
const failed = new Map<string, string>();

const nameAct = (operationName: string | undefined, variables: unknown) =>
  `${prefix}${getCacheAccount()} ${JSON.stringify([operationName, variables])}`;

/** Nobody must be kept from logging in or paying by a storage that is full, or that the browser refuses altogether. */
function onDevice<Result>(act: (storage: Storage) => Result): Result | undefined {
  try {
    return act(localStorage);
  } catch {
    return undefined;
  }
}

/** Payments are on the device, since users who have waited too long reload the page, or open another tab, and pay again. */
function readPayment(act: string): Payment | undefined {
  const payment = JSON.parse(onDevice((storage) => storage.getItem(act)) ?? '{}');
  return payment.keptUntil > Date.now() ? payment : undefined;
}

const keepPayment = (act: string, payment: Payment) => onDevice((storage) => storage.setItem(act, JSON.stringify(payment)));
const forgetPayment = (act: string) => onDevice((storage) => storage.removeItem(act));

onAccountChange((_account, ended) => {
  for (const key of onDevice(Object.keys) ?? []) {
    const isOver = key.startsWith(`${prefix}${ended} `) || (key.startsWith(prefix) && !readPayment(key));
    // The release before this one used the second name.
    if (isOver || key.startsWith('app.openRequest.')) forgetPayment(key);
  }
});

/** The client that was used last: a live screen begins with a new one, and the screens then follow its cache. */
let present: ApolloClient;

const createRequestId = () => [...crypto.getRandomValues(new Uint32Array(4))].map((part) => part.toString(36)).join('-');

/**
 * Names each mutation. The same one, sent again after its answer got lost, has the same id, and the server does an id once: so
 * nobody pays twice, and no comment is there twice. "The same" means its operation, its variables and the account.
 *
 * A payment keeps its id from the sending on, until an answer comes. All else keeps it from the failure on, until another
 * mutation is answered: a like after an unlike is a new one.
 */
export const createRequestIdLink = () =>
  new ApolloLink((operation, forward) => {
    present = operation.client;
    if (operation.operationType !== 'mutation') return forward(operation);
    const { operationName, variables, getContext } = operation;
    const { affectedQuery, idempotencyWindow = quarterOfAnHour } = getContext() as PaymentOptions;
    const act = nameAct(operationName, variables);
    const earlier = (affectedQuery && readPayment(act)?.requestId) ?? failed.get(act);
    const requestId = earlier ?? createRequestId();
    const payment = { requestId, keptUntil: Date.now() + idempotencyWindow };
    operation.extensions.requestId = requestId;
    if (affectedQuery) keepPayment(act, payment);
    // Asked now: when this try fails, another one may have been answered, and the device has forgotten the payment.
    const isKept = !!readPayment(act);

    function end() {
      if (affectedQuery) forgetPayment(act);
      failed.clear();
    }
    function fail(error: unknown) {
      const failure = toOperationError(error);
      if (succeededDespiteErrors(failure)) return end();
      if (isOutcomeUnknown(failure)) return void (isKept || failed.set(act, requestId));
      // An earlier try may have been done, and this one refused for another reason, such as an expired token.
      if (affectedQuery && earlier) keepPayment(act, { ...payment, isRefused: true });
      else if (affectedQuery) forgetPayment(act);
    }
    const look = () =>
      present.query({
        ...affectedQuery,
        fetchPolicy: 'network-only',
        context: { queryDeduplication: false },
      } as ApolloClient.QueryOptions);
    const lookAgain = () => void (affectedQuery && retryUntilAnswered(look));
    return forward(operation).pipe(tap({ next: end, error: fail, finalize: lookAgain }));
  });

/** Whether this payment was sent, and nobody knows yet what became of it. Another try of it is safe, and needs no balance. */
export function isPaymentPending<Variables extends OperationVariables>(
  { definitions }: TypedDocumentNode<unknown, Variables>,
  variables: NoInfer<Variables>,
) {
  const [mutation] = definitions;
  const name = mutation?.kind === 'OperationDefinition' ? mutation.name?.value : undefined;
  const payment = readPayment(nameAct(name, variables));
  return !!payment && !payment.isRefused;
}
