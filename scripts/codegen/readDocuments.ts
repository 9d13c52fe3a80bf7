import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, resolve, sep } from 'node:path';
import {
  buildASTSchema,
  type DefinitionNode,
  type DocumentNode,
  extendSchema,
  type FragmentDefinitionNode,
  type GraphQLError,
  type GraphQLSchema,
  isObjectType,
  isTypeExtensionNode,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  Source,
  specifiedRules,
  validate,
  visit,
} from 'graphql';
import { pagedFields } from '../../packages/app/data/cache/pagedFields.ts';
import { documentRules, typesKnownByContent } from './documentRules.ts';

export type NamedDefinition = (FragmentDefinitionNode | OperationDefinitionNode) & { name: { value: string } };

/** One .graphql file that can be typed. */
export interface DocumentFile {
  path: string;
  definitions: NamedDefinition[];
}

export interface Schema {
  /** The server's schema, with the fields that the cache computes. */
  full: GraphQLSchema;
  /** "Type.field" of each field that only the cache knows. */
  localFields: Set<string>;
}

export interface Documents extends Schema {
  files: DocumentFile[];
  fragments: Map<string, { node: FragmentDefinitionNode; path: string }>;
  /** "file:line: what is wrong", for each mistake. */
  problems: string[];
}

export function buildSchema(serverText: Source, localText: Source): Schema {
  const server = buildASTSchema(parse(serverText));
  const local = parse(localText);
  // Local fields are written once for all types; the schema grows with the features.
  const definitions = local.definitions.filter((node) => !isTypeExtensionNode(node) || server.getType(node.name.value));
  const localFields = definitions.flatMap((node) =>
    node.kind === Kind.OBJECT_TYPE_EXTENSION ? (node.fields ?? []).map((field) => `${node.name.value}.${field.name.value}`) : [],
  );
  return { full: extendSchema(server, { kind: Kind.DOCUMENT, definitions }), localFields: new Set(localFields) };
}

function formatError(error: GraphQLError) {
  const location = error.locations?.[0];
  return `${error.source?.name ?? error.nodes?.[0]?.loc?.source.name}:${location?.line ?? 1}: ${error.message}`;
}

/** Validates all documents. A broken one is reported and left out, so that the others still get their types. */
export function checkDocuments(
  schema: Schema,
  sources: Source[],
  pagedFields: Record<string, Record<string, readonly string[]>> = {},
): Documents {
  const problems: string[] = [];
  const parsed = new Map<string, DocumentNode>();
  for (const source of sources) {
    try {
      if (source.body.trim()) parsed.set(source.name, parse(source));
    } catch (error) {
      problems.push(formatError(error as GraphQLError));
    }
  }

  const all: DocumentNode = { kind: Kind.DOCUMENT, definitions: [...parsed.values()].flatMap(({ definitions }) => definitions) };
  // A fragment may be written before the screen that uses it.
  const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);
  const check = (applied: typeof rules) => validate(schema.full, all, applied, { maxErrors: 500 });
  const mistakes = check(rules);
  // Our own rules follow fragments, so the documents have to be valid.
  const errors = mistakes.length ? mistakes : check(documentRules(schema, pagedFields));
  const broken = new Set(errors.flatMap(({ nodes }) => (nodes ?? []).map((node) => node.loc?.source.name)));
  problems.push(...errors.map(formatError));

  const files = [...parsed]
    .filter(([path]) => !broken.has(path))
    .map(([path, { definitions }]) => ({ path, definitions: definitions as NamedDefinition[] }));
  const fragments: Documents['fragments'] = new Map();
  for (const { path, definitions } of files) {
    for (const node of definitions) if (node.kind === Kind.FRAGMENT_DEFINITION) fragments.set(node.name.value, { node, path });
  }

  // Documents that include a broken fragment are left out as well, and keep their earlier types.
  const complete = (node: DefinitionNode) => spreadNames(node).every((name) => reach(name, fragments) !== null);
  return { ...schema, fragments, problems, files: files.filter(({ definitions }) => definitions.every(complete)) };
}

function spreadNames(node: DefinitionNode) {
  const names = new Set<string>();
  visit(node, { FragmentSpread: (spread) => void names.add(spread.name.value) });
  return [...names];
}

/** Adds a fragment and all that it includes to `reached`; null if one of them is missing. */
function reach(name: string, fragments: Documents['fragments'], reached = new Set<string>()): Set<string> | null {
  if (reached.has(name)) return reached;
  const fragment = fragments.get(name);
  if (!fragment) return null;
  reached.add(name);
  return spreadNames(fragment.node).every((inner) => reach(inner, fragments, reached)) ? reached : null;
}

/** The names of all fragments that a definition needs, each once. */
export function reachedFragments(node: DefinitionNode, fragments: Documents['fragments']) {
  const reached = new Set<string>();
  for (const name of spreadNames(node)) reach(name, fragments, reached);
  return [...reached];
}

/** Fields of the server's schema that no document selects. */
export function findUnusedFields({ full, localFields }: Schema, used: Set<string>) {
  return Object.values(full.getTypeMap())
    .filter((type) => isObjectType(type) && !type.name.startsWith('__'))
    .flatMap((type) => Object.keys(isObjectType(type) ? type.getFields() : {}).map((field) => `${type.name}.${field}`))
    .filter(
      (field) => !used.has(field) && !localFields.has(field) && !typesKnownByContent.some((type) => field === `${type}.id`),
    );
}

export function readDocuments(app: string) {
  const read = (path: string) => new Source(readFileSync(path, 'utf8'), relative(process.cwd(), path).split(sep).join('/'));
  const schema = buildSchema(read(resolve(app, 'data/schema.graphql')), read(resolve(app, 'data/local.graphql')));
  const schemas = ['schema.graphql', 'local.graphql'].map((name) => join('data', name));
  const paths = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter(
    (path) => path.endsWith('.graphql') && !schemas.includes(path),
  );
  return checkDocuments(
    schema,
    paths.sort().map((path) => read(resolve(app, path))),
    pagedFields,
  );
}
