import { setTimeout as wait } from 'node:timers/promises';
import {
  execute,
  getOperationAST,
  GraphQLError,
  parse,
  subscribe,
  validate,
  type DocumentNode,
  type ExecutionArgs,
  type GraphQLSchema,
} from 'graphql';
import { useServer as serveSockets } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { resolvers } from '../areas.ts';
import type { Call } from '../http/call.ts';
import { takePlan, type Plan } from '../http/plans.ts';
import { readSession } from '../identity/tokens.ts';
import type { Context } from './context.ts';
import { recordOperation } from './operations.ts';
import { Refusal, signInFirst, type Language } from './refusal.ts';
import { makeSchema, readField } from './schema.ts';

const readLanguage = (header: string | undefined): Language => (/^\s*en\b/i.test(header ?? '') ? 'en' : 'ja');

function loadSchema() {
  try {
    const { schema, unknown } = makeSchema(resolvers);
    if (unknown.length) console.warn(`The schema lacks fields that have resolvers: ${unknown.join(', ')}`);
    return schema;
  } catch (error) {
    // The other services go on; whoever asks the API reads what is wrong.
    console.error('The API has no schema:', error);
    return error as Error;
  }
}

/** What the client may read of an error. Whatever is no refusal is a fault of the platform and goes to the console too. */
function tellError(error: GraphQLError, { language }: Context) {
  const { originalError: cause, message, path, locations } = error;
  if (cause instanceof Refusal) return { message: cause.more.message ?? cause.told[language], path, extensions: cause.extensions(language) };
  if (cause) console.error(cause);
  return { message, path, locations };
}

function plannedError({ error }: Plan, operation: string) {
  const { userMessage, errorCode, details } = error ?? {};
  const extensions = { ...(userMessage && { userMessage }), ...(errorCode && { errorCode }), ...(details && { exception: { details } }) };
  return { message: userMessage ?? `${operation} fails as planned.`, path: [], extensions };
}

function readBearer(header: string | undefined, context: Omit<Context, 'account'>): Context {
  if (!header) return { ...context, account: null };
  const session = readSession(header.replace(/^Bearer\s+/i, ''));
  if (!session) throw signInFirst();
  return { ...context, account: session.account };
}

/** The operation's name; one without a name goes by its root field. */
function nameOperation(document: DocumentNode, operationName?: string) {
  const operation = getOperationAST(document, operationName);
  const field = operation?.selectionSet.selections.find((selection) => selection.kind === 'Field');
  return operation?.name?.value ?? (field?.kind === 'Field' ? field.name.value : 'unknown');
}

const documents = new Map<string, { document: DocumentNode; faults: readonly GraphQLError[] }>();

function readDocument(schema: GraphQLSchema, query: string) {
  const known = documents.get(query);
  if (known) return known;
  const document = parse(query);
  const read = { document, faults: validate(schema, document) };
  if (documents.size > 1000) documents.clear();
  documents.set(query, read);
  return read;
}

interface GraphqlRequest {
  query?: string;
  operationName?: string;
  variables?: Record<string, unknown>;
}

export function createGraphqlService() {
  const loaded = loadSchema();

  function schemaOrThrow() {
    if (loaded instanceof Error) throw new GraphQLError(`The schema can't be read: ${loaded.message}`);
    return loaded;
  }

  const run = (args: Omit<ExecutionArgs, 'schema'>) => ({ ...args, schema: schemaOrThrow(), fieldResolver: readField });

  async function answer(call: Call) {
    if (call.method !== 'POST') return call.send(405, 'text/plain', 'Use POST.', { Allow: 'POST' });
    const guest: Context = { account: null, language: readLanguage(call.header('accept-language')), origin: call.origin };
    const { query = '', operationName, variables } = (await call.json()) as GraphqlRequest;
    try {
      const { document, faults } = readDocument(schemaOrThrow(), query);
      const operation = nameOperation(document, operationName);
      const bearer = call.header('authorization');
      const userId = readSession(bearer?.replace(/^Bearer\s+/i, ''))?.account.id ?? null;
      const record = recordOperation(operation, variables, userId);
      const plan = takePlan(operation);
      const fail = (errors: readonly object[]) => {
        record.outcome = 'error';
        call.sendJson({ data: null, errors });
      };

      if (plan?.delayMs) await wait(plan.delayMs);
      if (plan?.drop === 'request') {
        record.outcome = 'dropped';
        return call.drop();
      }
      if (plan?.status) {
        record.outcome = 'error';
        return call.send(plan.status, 'text/plain; charset=utf-8', 'Unavailable');
      }
      if (plan?.error) return fail([plannedError(plan, operation)]);
      if (faults.length) return fail(faults);

      const context = readBearer(bearer, guest);
      const result = await execute(run({ document, operationName, variableValues: variables, contextValue: context }));
      if (plan?.drop === 'answer') {
        record.outcome = 'dropped';
        return call.drop();
      }
      record.outcome = result.errors ? 'error' : 'ok';
      return call.sendJson({ ...result, errors: result.errors?.map((error) => tellError(error, context)) });
    } catch (error) {
      const told = error instanceof GraphQLError ? error : new GraphQLError(String(error), { originalError: error as Error });
      return call.sendJson({ data: null, errors: [tellError(told, guest)] });
    }
  }

  /** Subscriptions. The token comes with the connection; a foreign one closes it. */
  const sockets = new WebSocketServer({ noServer: true });
  const contexts = new WeakMap<object, Context>();
  const contextOf = (key: object) => contexts.get(key) as Context;
  serveSockets(
    {
      onConnect({ connectionParams, extra }) {
        const params = (connectionParams ?? {}) as Record<string, string | undefined>;
        const language = readLanguage(extra.request.headers['accept-language']);
        const guest = { language, origin: `http://${extra.request.headers.host ?? 'localhost'}` };
        try {
          contexts.set(extra.socket, readBearer(params.authorization, guest));
          return true;
        } catch {
          return false; // closes the connection as forbidden
        }
      },
      onSubscribe({ extra }, _id, { query, operationName, variables }) {
        const { document, faults } = readDocument(schemaOrThrow(), query);
        if (faults.length) return faults;
        const context = contextOf(extra.socket);
        recordOperation(nameOperation(document, operationName ?? undefined), variables, context.account?.id ?? null).outcome = 'ok';
        return run({ document, operationName, variableValues: variables, contextValue: context });
      },
      onNext: ({ extra }, _id, _payload, _args, result) =>
        result.errors && { ...result, errors: result.errors.map((error) => tellError(error, contextOf(extra.socket)) as never) },
      onError: ({ extra }, _id, _payload, errors) =>
        errors.map((error) => (error instanceof GraphQLError ? tellError(error, contextOf(extra.socket)) : error) as never),
      execute,
      subscribe,
    },
    sockets,
  );

  return { answer, sockets };
}
