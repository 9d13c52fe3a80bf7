/*
 * Turns the parsed GraphQL documents into the text of TypeScript modules, without writing any file
 * itself. A TypePrinter does the actual type printing and, as a side effect, notes the schema
 * types, fragments and fields it meets. That is why a module's imports are put together only after
 * its body, and why the used fields can be found by printing everything and dropping the text.
 * Lists read from folders are sorted, so the same input gives the same text and the caller can
 * skip unchanged files.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { type ASTNode, type GraphQLNamedType, isEnumType, isInputObjectType, isObjectType, Kind } from 'graphql';
import { TypePrinter } from './printTypes.ts';
import { type DocumentFile, type Documents, type NamedDefinition, reachedFragments } from './readDocuments.ts';

/**
 * Codegen deletes an orphaned file only if it starts with exactly this text. After a change here,
 * orphans that still carry the old text would stay.
 */
export const marker = '// Written by `npm run codegen`.\n';

const schemaModule = 'packages/app/data/types/schema.generated.ts';
/**
 * For example, packages/app/data/a.graphql becomes ~/data/a.generated. A path that ends in .ts
 * keeps its ending.
 */
const toModule = (path: string) => path.replace(/^packages\/app\//, '~/').replace(/\.graphql$/, '.generated');
const capitalize = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);
/**
 * Only first letters change: "not_found" gives "NotFound", but "NOT_FOUND" gives "NOTFOUND".
 */
const toMemberName = (value: string) => value.split('_').map(capitalize).join('');

/** A syntax tree as JSON, without source locations and empty lists. */
const toJson = (node: ASTNode) =>
  JSON.stringify(node, (key, value: unknown) => (key === 'loc' || (Array.isArray(value) && !value.length) ? undefined : value));

/** The files to write: types of each document, of the schema and of the text tables, and the cache's version. */
export function generate(documents: Documents) {
  const files = documents.files.map((file) => ({
    path: file.path.replace(/\.graphql$/, '.generated.ts'),
    text: printFile(file, documents),
  }));
  // Paths are relative to the repository root. The list has to be complete, since codegen removes
  // marked .generated.ts files of the app that it doesn't name.
  return [
    { path: schemaModule, text: printSchemaTypes(documents) },
    { path: schemaModule.replace('schema', 'typeNames'), text: printTypeNames(documents) },
    { path: schemaModule.replace('schema', 'cacheVersion'), text: printCacheVersion() },
    { path: `${localeFolder}/tables.generated.ts`, text: printTextTables() },
    ...files,
  ];
}

/**
 * Read relative to the working directory, so codegen.ts changes to the root before it calls
 * generate.
 */
const localeFolder = 'packages/app/locales';

/** The types of all text tables. The tenant's own texts are part of "common". */
function printTextTables() {
  const names = readdirSync(`${localeFolder}/ja`).map((file) => file.replace('.json', ''));
  const typeOf = (name: string) =>
    `typeof import('./ja/${name}.json')${name === 'common' ? " & import('../core/config/AppManifest').TenantTexts" : ''}`;
  const tables = names.sort().map((name) => `  ${name}: ${typeOf(name)};\n`);
  return `${marker}\n/** Every table, by its namespace; a screen's is named after the screen. */\nexport interface TextTables {\n${tables.join('')}}\n`;
}

const dataFolder = 'packages/app/data';

/** A hash of the schema and the cache's rules: a cache that was stored by another version can't be read. */
function printCacheVersion() {
  // Tests, generated files and testing helpers don't affect how the cache stores data, so changing
  // them keeps the version.
  const rules = readdirSync(`${dataFolder}/cache`, { recursive: true, encoding: 'utf8' })
    .filter((path) => path.endsWith('.ts') && !/(\.test|\.generated|testing)\.ts$/.test(path))
    .map((path) => `cache/${path}`);
  const hash = createHash('sha256');
  // Sorted, because another directory order would give another hash for the same rules. Only
  // contents are hashed, not file names.
  for (const path of ['schema.graphql', 'local.graphql', ...rules.sort()]) hash.update(readFileSync(`${dataFolder}/${path}`));
  return `${marker}\nexport const cacheVersion = '${hash.digest('hex').slice(0, 12)}';\n`;
}

/**
 * Leaves out the introspection types and the three root types. The $ in the pattern keeps a type
 * whose name merely begins with "Query".
 */
function printTypeNames({ full }: Documents) {
  const types = Object.values(full.getTypeMap()).filter(
    (type) => isObjectType(type) && !/^(__|Query$|Mutation$|Subscription$)/.test(type.name),
  );
  const print = (constant: string, names: GraphQLNamedType[]) =>
    `export const ${constant} = [\n${names.map(({ name }) => `  '${name}',\n`).join('')}];\n`;
  return `${marker}\n${print('objectTypes', types)}`;
}

/** "Type.field" of everything that some document selects. */
export function findUsedFields(documents: Documents) {
  // One printer for all documents, so that its usedFields add up across files.
  const printer = new TypePrinter(documents);
  for (const node of documents.files.flatMap(({ definitions }) => definitions)) printDefinitionType(node, printer, documents);
  return printer.usedFields;
}

/**
 * Gives 'never' for a type or root that the schema lacks, instead of throwing.
 */
function printDefinitionType(node: NamedDefinition, printer: TypePrinter, { full }: Documents) {
  if (node.kind === Kind.FRAGMENT_DEFINITION) {
    const type = full.getType(node.typeCondition.name.value);
    return type ? printer.printSelection(type, [node.selectionSet]) : 'never';
  }
  const root = full.getRootType(node.operation);
  return root ? printer.printSelection(root, [node.selectionSet], true) : 'never';
}

function printFile({ path, definitions }: DocumentFile, documents: Documents) {
  // A printer for each file, since what it collects becomes the imports of this file alone.
  const printer = new TypePrinter(documents);
  // An operation may have the name of a fragment that lies elsewhere.
  const own = new Set(definitions.filter(({ kind }) => kind === Kind.FRAGMENT_DEFINITION).map((node) => node.name.value));
  const needed = new Set<string>();

  // Constants are made from top to bottom: a fragment before those that include it.
  const ordered = [...definitions].sort((a, b) => rank(a) - rank(b));
  // A fragment that includes another reaches that one and all it reaches, so it ranks higher: 0
  // for a plain fragment, 1 for one that includes it. Operations come last; two of them compare as
  // NaN, which sort treats as equal, so they keep their order.
  function rank(node: NamedDefinition) {
    return node.kind === Kind.FRAGMENT_DEFINITION ? reachedFragments(node, documents.fragments).length : Infinity;
  }

  const parts = ordered.map((node) => {
    const name = node.name.value;
    const spreads = reachedFragments(node, documents.fragments);
    for (const spread of spreads) if (!own.has(spread)) needed.add(spread);
    // The node's own definition comes first in each constant, which is why definitions[0] of a
    // FragmentDoc is that fragment alone. Listing all reached fragments flat avoids repeating
    // those that several share.
    const tree = `{ kind: 'Document', definitions: [${[toJson(node), ...spreads.map((spread) => `${spread}FragmentDoc.definitions[0]`)].join(', ')}] } as unknown as`;
    const type = printDefinitionType(node, printer, documents);
    if (node.kind === Kind.FRAGMENT_DEFINITION) {
      return `export type ${name}Fragment = ${type};\n\nexport const ${name}FragmentDoc = ${tree} TypedDocumentNode<${name}Fragment, Record<string, never>>;\n`;
    }
    const base = capitalize(name);
    // A query "artist" gives ArtistQuery, ArtistQueryVariables and ArtistDocument.
    const result = base + capitalize(node.operation);
    return [
      `export type ${result}Variables = ${printer.printVariables(node)};\n`,
      `export type ${result} = ${type};\n`,
      `export const ${base}Document = ${tree} TypedDocumentNode<${result}, ${result}Variables>;\n`,
    ].join('\n');
  });

  // Has to follow the printing of all parts, which fills needed and the printer's sets. Names are
  // gathered by module, so each module gets one import line.
  const imports = new Map<string, string[]>();
  const add = (module: string, name: string) => imports.set(module, [...(imports.get(module) ?? []), name]);
  for (const name of printer.schemaTypes) add(toModule(schemaModule).replace(/\.ts$/, ''), `type ${name}`);
  for (const name of needed) add(toModule(documents.fragments.get(name)?.path ?? ''), `${name}FragmentDoc`);
  for (const name of printer.fragmentTypes)
    if (!own.has(name)) add(toModule(documents.fragments.get(name)?.path ?? ''), `type ${name}Fragment`);
  const importLines = [...imports].map(([module, names]) => `import { ${names.sort().join(', ')} } from '${module}';\n`).sort();

  return `${marker}// From ${path}\nimport type { TypedDocumentNode } from '@apollo/client';\n${importLines.join('')}\n${parts.join('\n')}`;
}

/** Enums as constants with a member for each value, and the types of all inputs. */
function printSchemaTypes(documents: Documents) {
  const printer = new TypePrinter(documents);
  const types = Object.values(documents.full.getTypeMap()).filter(({ name }) => !name.startsWith('__'));
  const enums = types.filter(isEnumType).map((type) => {
    const members = type.getValues().map(({ name }) => `  ${toMemberName(name)}: '${name}',\n`);
    // The constant and the type share a name, so one import serves both as value and as type.
    return `export const ${type.name} = {\n${members.join('')}} as const;\nexport type ${type.name} = (typeof ${type.name})[keyof typeof ${type.name}];\n`;
  });
  const inputs = types.filter(isInputObjectType).map((type) => {
    const fields = Object.values(type.getFields()).map((field) => `  ${printer.printInputField(field.name, field.type)};\n`);
    return `export type ${type.name} = {\n${fields.join('')}};\n`;
  });
  return `${marker}\n${[...enums, ...inputs].join('\n')}`;
}
