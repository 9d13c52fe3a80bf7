/*
 * Joins the schema file with the resolvers of all areas into a schema that graphql can execute.
 * The resolvers are first gathered under names like `Query.user`, then each field of the schema
 * takes its own out of that map. What remains in the map has no field, and root fields that found
 * nothing get a resolver that throws. Other fields fall back to reading the property of the same
 * name.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema, GraphQLError, type GraphQLFieldResolver, type GraphQLSchema, isAbstractType, isObjectType } from 'graphql';
import { transaction, typeOfRow } from '../world/store.ts';
import type { Context, Resolver, Resolvers } from './context.ts';

const schemaFile = join(import.meta.dirname, '../../app/data/schema.graphql');

type Resolve = GraphQLFieldResolver<unknown, Context>;

/** The default resolver. URLs of the file storage are stored without host, so that a snapshot works on any port. */
const readField: Resolve = (source, args, context, info) => {
  const value = (source as Record<string, unknown> | undefined)?.[info.fieldName];
  // A function on a record gets the field's arguments first and then the context. It is called
  // without `this`, so it can't rely on its object.
  if (typeof value === 'function') return (value as Resolve)(args, context, context, info);
  return typeof value === 'string' && value.startsWith('/storage/') ? context.origin + value : value;
};

const missing: Resolve = (_source, _args, _context, info) => {
  throw new GraphQLError(`The platform has no resolver for ${info.parentType.name}.${info.fieldName}.`);
};

/**
 * Covers the mutation's own resolver only. The fields of its result are resolved after the
 * transaction, so an error in them doesn't undo the change.
 */
const inTransaction =
  (resolve: Resolve): Resolve =>
  (...args) =>
    transaction(() => resolve(...args));

function resolveTypeName(value: unknown) {
  const { __typename } = value as { __typename?: string };
  const name = __typename ?? typeOfRow(value as object);
  if (!name) throw new Error('A record of a union or interface must come from a table or carry "__typename".');
  return name;
}

/**
 * Builds the executable schema from the schema file and the resolvers of all areas. `unknown` lists resolvers whose field isn't
 * in the schema (yet), `unresolved` the root fields without a resolver.
 */
export function makeSchema(areas: readonly Resolvers[], sdl = readFileSync(schemaFile, 'utf8')) {
  const schema: GraphQLSchema = buildSchema(sdl);
  const unknown: string[] = [];
  const unresolved: string[] = [];
  const resolvers = new Map<string, Resolver>();
  for (const [type, fields] of areas.flatMap((area) => Object.entries(area))) {
    for (const [field, resolver] of Object.entries(fields)) {
      const name = `${type}.${field}`;
      // Without this check the later area would silently replace the earlier one's resolver.
      if (resolvers.has(name)) throw new Error(`Two areas resolve ${name}.`);
      resolvers.set(name, resolver);
    }
  }
  const roots = [schema.getQueryType(), schema.getMutationType(), schema.getSubscriptionType()];
  for (const type of Object.values(schema.getTypeMap())) {
    if (isAbstractType(type)) type.resolveType = resolveTypeName;
    if (!isObjectType(type) || type.name.startsWith('__')) continue;
    for (const field of Object.values(type.getFields())) {
      const name = `${type.name}.${field.name}`;
      const resolver = resolvers.get(name) as Resolve | undefined;
      // Taking out each match leaves just the resolvers without a field, which become `unknown` at
      // the end.
      resolvers.delete(name);
      const resolve = resolver ?? (roots.includes(type) ? missing : undefined);
      if (resolve === missing) unresolved.push(name);
      if (type === schema.getSubscriptionType()) {
        // For a subscription the resolver supplies the stream of events, and each event is then
        // handed on unchanged as the field's value.
        field.subscribe = resolve;
        field.resolve = (payload) => payload;
      } else if (type === schema.getMutationType() && resolver) {
        field.resolve = inTransaction(resolver);
      } else {
        field.resolve = resolve ?? readField;
      }
    }
  }
  unknown.push(...resolvers.keys());
  return { schema, unknown, unresolved };
}
