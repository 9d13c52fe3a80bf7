/*
 * Answers GraphQL requests over HTTP through Yoga and subscriptions over WebSocket, both from one
 * schema that is built when the service is created. An HTTP call is read and recorded, then a
 * planned intercept may delay, drop or fail it, then the token is checked, and only after that
 * does Yoga run the operation. The branches on the way note the outcome on the call's record.
 * Results with a request id are kept in a map inside the service, so that a repeated request gets
 * the first answer. Errors of both transports go through formatError, which takes the language
 * from the context.
 */
import { execute, GraphQLError, getOperationAST, parse, subscribe } from 'graphql';
import { useServer as serveSockets } from 'graphql-ws/use/ws';
import { createYoga, type Plugin } from 'graphql-yoga';
import { WebSocketServer } from 'ws';
import { resolvers, timedChanges } from '../areas.ts';
import { type Call, readOrigin } from '../http/call.ts';
import { applyDelay, type Intercept, takeIntercept } from '../http/intercepts.ts';
import { readSession } from '../identity/tokens.ts';
import type { Context } from './context.ts';
import { recordOperation } from './operations.ts';
import { type Language, Refusal, unauthenticated } from './refusal.ts';
import { makeSchema } from './schema.ts';

/**
 * Looks only at the start of the header: "en-US,ja" gives 'en', while "ja,en;q=0.9" and a missing
 * header give 'ja'. Weights and later entries play no part.
 */
const readLanguage = (header: string | undefined): Language => (/^\s*en\b/i.test(header ?? '') ? 'en' : 'ja');

/**
 * Gives back the error instead of throwing it, so callers have to tell a schema from a failure
 * with `instanceof Error`.
 */
function loadSchema() {
  try {
    const { schema, unknown } = makeSchema(resolvers);
    if (unknown.length) console.warn(`The schema lacks fields that have resolvers: ${unknown.join(', ')}`);
    return schema;
  } catch (error) {
    // The other services still start; each API call is answered with this error.
    console.error('The API has no schema:', error);
    return error as Error;
  }
}

/** Formats an error for the client. A thrown one that isn't a refusal is a bug of the platform, and goes to the console too. */
function formatError(error: GraphQLError, { language }: Context) {
  const { originalError: cause, message, path, locations } = error;
  // A refusal keeps its path but not its locations. A message in its options goes before its text
  // in the caller's language.
  if (cause instanceof Refusal)
    return { message: cause.options.message ?? cause.text[language], path, extensions: cause.extensions(language) };
  // Errors that GraphQL raises itself in validation have no original error, so they reach the
  // client without being logged.
  if (cause) console.error(cause);
  return { message, path, locations };
}

/**
 * Takes over just the parts that the intercept gives. With only the error code 'X', an operation
 * "like" gets the message "like fails as planned." and the extensions { errorCode: 'X' }.
 */
function createInterceptError({ error }: Intercept, operation: string) {
  const { userMessage, errorCode, details } = error ?? {};
  const extensions = {
    ...(userMessage && { userMessage }),
    ...(errorCode && { errorCode }),
    ...(details && { exception: { details } }),
  };
  return { message: userMessage ?? `${operation} fails as planned.`, path: [], extensions };
}

/**
 * A missing header makes a guest, but a token without a session is refused, not treated as a
 * guest. The "Bearer " prefix is optional, so a bare token is accepted as well.
 */
function authenticate(header: string | undefined, context: Omit<Context, 'account'>): Context {
  if (!header) return { ...context, account: null };
  const session = readSession(header.replace(/^Bearer\s+/i, ''));
  if (!session) throw unauthenticated();
  return { ...context, account: session.account };
}

/** The operation's name, or that of its root field if it has none. */
function getOperationName(query: string, operationName?: string | null) {
  const document = readDocument(query);
  // The AST is null if the query has several operations and no name picks one; the result is then
  // 'unknown', as for a query that can't be parsed. An unnamed `mutation { a: likeIt }` gives
  // 'likeIt', because the field's name is used and not its alias.
  const operation = document && getOperationAST(document, operationName);
  const field = operation?.selectionSet.selections.find((selection) => selection.kind === 'Field');
  return operation?.name?.value ?? (field?.kind === 'Field' ? field.name.value : 'unknown');
}

function readDocument(query: string) {
  try {
    return parse(query);
  } catch {
    return undefined; // Yoga reports the syntax error
  }
}

interface GraphqlRequest {
  query?: string;
  operationName?: string;
  variables?: Record<string, unknown>;
  extensions?: { requestId?: string };
}

type Result = { data?: object | null; errors?: unknown[] };

/**
 * Limits how many answers are held for repeats. A request whose answer has been pushed out runs
 * again if it is repeated.
 */
const maxAnswered = 1000;

/** A Yoga plugin that formats the errors of each result. */
const formatErrors: Plugin<Context> = {
  onExecute: ({ args }) => ({
    onExecuteDone({ result, setResult }) {
      // An incremental result is an async iterable without `errors` and passes unchanged. Syntax
      // and validation errors arise before the execution, so they don't come through this hook.
      if (!('errors' in result) || !result.errors) return;
      const format = (error: GraphQLError) => {
        const { message, ...options } = formatError(error, args.contextValue);
        return new GraphQLError(message, options);
      };
      // setResult replaces the whole result, so the data of the fields that succeeded has to be
      // carried over.
      setResult({ ...result, errors: result.errors.map(format) });
    },
  }),
};

/** A Yoga plugin that makes time-based changes before each operation. A refusal must not undo them with its transaction. */
const settleBeforeOperation: Plugin<Context> = {
  // Queries come through here as well, so what they read already includes these changes.
  onExecute() {
    for (const settle of timedChanges) settle();
  },
};

/** The GraphQL API: `answer` takes HTTP requests, `sockets` subscriptions over WebSocket. */
export function createGraphqlService() {
  // Loaded once, so a failure lasts as long as the service does. Yoga then gets no schema, and
  // `answer` returns the error before it would call Yoga.
  const schema = loadSchema();
  const yoga = createYoga<Context>({
    schema: schema instanceof Error ? undefined : schema,
    plugins: [settleBeforeOperation, formatErrors],
    maskedErrors: false,
    graphiql: false,
    landingPage: false,
    logging: false,
  });

  /** Results by the idempotency key `requestId`: a mutation that is sent again isn't run again. */
  const answered = new Map<string, Promise<Result>>();

  async function runOnce(requestId: string | undefined, run: () => Promise<Result>) {
    if (!requestId) return run();
    // The first one may still be running.
    const answer = answered.get(requestId) ?? run();
    // Setting a key again keeps its place in the map, so a repeat doesn't make an answer younger.
    // A map iterates in the order of insertion, which makes the first key the oldest: with 1000
    // answers held, a new one pushes out exactly one.
    answered.set(requestId, answer);
    const [oldest] = answered.keys();
    if (answered.size > maxAnswered) answered.delete(oldest);
    // Errors with the data { a: null } make the key forgotten below, while errors with { a: { id:
    // "1" } } keep it. A result without errors keeps its key whatever its data.
    const result = await answer;
    // A refused mutation has changed nothing, and may succeed the next time. If there is data, it was run, and only a field of
    // its result failed.
    if (result.errors && !Object.values(result.data ?? {}).some(Boolean)) answered.delete(requestId);
    return result;
  }

  async function answer(call: Call) {
    if (call.method !== 'POST') return call.send(405, 'text/plain', 'Use POST.', { Allow: 'POST' });
    const guest: Context = { account: null, language: readLanguage(call.header('accept-language')), origin: call.origin };
    const request = (await call.json()) as GraphqlRequest;
    const operation = getOperationName(request.query ?? '', request.operationName);
    const bearer = call.header('authorization');
    // Unlike `authenticate` further down, this takes a bad token for no user, because the record
    // and the key are made before the token can be refused.
    const userId = readSession(bearer?.replace(/^Bearer\s+/i, ''))?.account.id ?? null;
    // The user's id is part of the key, so two users who send the same request id don't share an
    // answer: "r1" becomes "user-rich r1" for one and "user-edge r1" for the other.
    const requestId = request.extensions?.requestId ? `${userId} ${request.extensions.requestId}` : undefined;
    // Has to be looked up before runOnce stores the key; afterwards a first request would look
    // like a repeat.
    const isSentAgain = answered.has(requestId ?? '');

    // A repeat writes its outcome to a throwaway object, so the operation isn't recorded twice.
    const record: { outcome?: string } = isSentAgain ? {} : recordOperation(operation, request.variables, userId);
    const intercept = takeIntercept(operation);
    // Failures before the execution are sent in the shape of a GraphQL result, so a client can
    // read them like the errors of resolvers.
    const fail = (error: object) => {
      record.outcome = 'error';
      call.sendJson({ data: null, errors: [error] });
    };

    // The delay is awaited first, even for a request that is then dropped. Nothing has been
    // executed yet at this point, unlike with the two drops further down.
    if (!(await applyDelay(intercept)) || intercept?.drop === 'request') {
      record.outcome = 'dropped';
      return call.drop();
    }
    if (intercept?.status) {
      record.outcome = 'error';
      return call.send(intercept.status, 'text/plain; charset=utf-8', 'Unavailable');
    }
    // A planned error goes before a broken schema and a bad token, so it shows whatever the state
    // of those two.
    if (intercept?.error) return fail(createInterceptError(intercept, operation));
    if (schema instanceof Error) return fail({ message: `The schema can't be read: ${schema.message}` });

    let context: Context;
    try {
      context = authenticate(bearer, guest);
    } catch (error) {
      // This was thrown outside the execution, so it's wrapped by hand: formatError recognizes a
      // refusal by the original error. The guest context supplies the language.
      return fail(formatError(new GraphQLError(String(error), { originalError: error as Error }), guest));
    }
    const result = await runOnce(requestId, async () => {
      // The caller's own headers aren't passed on; the account, language and origin already stand
      // in the context.
      const headers = { 'Content-Type': 'application/json', Accept: 'application/json' };
      const response = await yoga.fetch(call.url, { method: 'POST', headers, body: JSON.stringify(request) }, context);
      return response.json();
    });
    // The operation has run by now, so a client that gets no answer may still have changed
    // something. If it succeeded, sending the same request id again returns the stored result.
    if (intercept?.drop === 'connection') {
      record.outcome = 'dropped';
      return call.hangUp();
    }
    if (intercept?.drop === 'answer') {
      record.outcome = 'dropped';
      return call.drop();
    }
    // A result that has both data and errors counts as 'error'.
    record.outcome = result.errors ? 'error' : 'ok';
    return call.sendJson(result);
  }

  /** Subscriptions. The token is sent once, on connecting; an invalid one closes the connection. */
  const sockets = new WebSocketServer({ noServer: true });
  // Keyed weakly by socket, so that an entry doesn't outlive its connection.
  const contexts = new WeakMap<object, Context>();
  // The cast holds because onConnect stores the context before it accepts, and graphql-ws starts
  // no operation on a connection that hasn't been accepted.
  const contextOf = (key: object) => contexts.get(key) as Context;
  // Operations run here with graphql's own `execute` and `subscribe`, without Yoga's plugins, so
  // onNext and onError do the formatting of errors.
  serveSockets(
    {
      schema: schema instanceof Error ? undefined : schema,
      context: ({ extra }) => contextOf(extra.socket),
      onConnect({ connectionParams, extra }) {
        const params = (connectionParams ?? {}) as Record<string, string | undefined>;
        const language = readLanguage(extra.request.headers['accept-language']);
        const guest = { language, origin: readOrigin(extra.request) };
        try {
          contexts.set(extra.socket, authenticate(params.authorization, guest));
          return true;
        } catch {
          return false; // closes the connection as forbidden
        }
      },
      // Returns nothing, so graphql-ws itself validates and starts the operation. The outcome is
      // noted as 'ok' at the start, before there is a result.
      onSubscribe({ extra }, _id, { query, operationName, variables }) {
        const context = contextOf(extra.socket);
        recordOperation(getOperationName(query, operationName), variables, context.account?.id ?? null).outcome = 'ok';
      },
      // Without errors this gives undefined, and graphql-ws then sends the result as it is.
      onNext: ({ extra }, _id, _payload, _args, result) =>
        result.errors && {
          ...result,
          errors: result.errors.map((error) => formatError(error, contextOf(extra.socket)) as never),
        },
      onError: ({ extra }, _id, _payload, errors) =>
        errors.map((error) => (error instanceof GraphQLError ? formatError(error, contextOf(extra.socket)) : error) as never),
      execute,
      subscribe,
    },
    sockets,
  );

  // `sockets` listens on no port of its own; the HTTP server has to hand its upgrade requests
  // over.
  return { answer, sockets };
}
