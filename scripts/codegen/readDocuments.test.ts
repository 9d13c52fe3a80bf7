/*
 * Tests the checks of GraphQL documents against one small schema: each mistake has to be reported
 * as "file:line: message", and a broken document must not take the intact ones with it. The texts
 * given to `check` are named by their position, "0.graphql", "1.graphql" and so on, and the
 * expected messages and paths depend on that order. The last test hands the checked documents on
 * to `generate` and looks at the printed types.
 */
import { Source } from 'graphql';
import { expect, test } from 'vitest';
import { generate } from './generate.ts';
import { buildSchema, checkDocuments } from './readDocuments.ts';

const schema = buildSchema(
  new Source(`
    interface Node { id: ID }
    type Query { user: User items(first: Int!): PageResult fans(type: String, orderBy: String): PageResult }
    type PageResult { edges: [Edge!] pageInfo: PageInfo }
    type PageInfo { endCursor: String }
    type Edge { node: Node }
    type User implements Node { id: ID! name: String born: Int face: Picture }
    type Picture { uri: String smallUri: String }
    type UserItem implements Node { id: ID! count: Int user: User }
  `),
  new Source(`
    directive @client on FIELD
    extend type User { age: Int }
    extend type NotYetThere { age: Int }
  `),
);

/**
 * Only `Query.fans` is named as paged, and its lists are told apart by `type` alone. `items` is
 * left out on purpose, for the case of a list that would end after its first page.
 */
const check = (...texts: string[]) =>
  checkDocuments(
    schema,
    texts.map((text, index) => new Source(text, `${index}.graphql`)),
    { Query: { fans: ['type'] } },
  );

test.each([
  ['a typo', 'query A {\n  user { id nmae }\n}', '0.graphql:2: Cannot query field "nmae" on type "User". Did you mean "name"?'],
  [
    'a missing variable',
    'query A {\n  items(first: $first) { edges { node { id } } }\n}',
    '0.graphql:2: Variable "$first" is not defined by operation "A".',
  ],
  [
    'a local field that would go out',
    'query A { user { id age } }',
    '0.graphql:1: User.age is computed here; mark it with @client.',
  ],
  [
    "a server's field that would never be asked for",
    'query A { user { id name @client } }',
    '0.graphql:1: User.name comes from the server; take @client away.',
  ],
  [
    'a holding without its holder',
    'query A { items(first: 1) { edges { node { ... on UserItem { id count } } } } }',
    '0.graphql:1: A selection on UserItem needs `user { id }`.',
  ],
  [
    'a condition for any type',
    'query A { items(first: 1) { edges { node { ... on Node { id } } } } }',
    '0.graphql:1: Node stands for several types; name each in a condition of its own.',
  ],
  ['a record without its id', 'query A { user { name } }', '0.graphql:1: User has an id; ask for it.'],
  [
    'one among records of several types',
    'query A { items(first: 1) { edges { node { ... on User { name } ... on UserItem { id user { id } } } } } }',
    '0.graphql:1: User has an id; ask for it.',
  ],
  [
    'a picture without its file',
    'query A { user { id face { smallUri } } }',
    '0.graphql:1: Picture is known by its uri; ask for it.',
  ],
  [
    'a list that would end after its first page',
    'query A {\n  items(first: 1) { edges { node { ... on User { id } } } pageInfo { endCursor } }\n}',
    '0.graphql:2: Query.items has further pages; name it in data/cache/pagedFields.ts.',
  ],
  [
    'two orders that would share one list',
    'query A { fans(type: "near", orderBy: "age") { edges { node { ... on User { id } } } } }',
    '0.graphql:1: Lists of Query.fans that differ in "orderBy" are one to the cache; name it in data/cache/pagedFields.ts.',
  ],
  [
    'a fragment within itself',
    'fragment F on User { id ...F }\nquery A { user { ...F } }',
    '0.graphql:1: Cannot spread fragment "F" within itself.',
  ],
  ['no name', 'query { user { id } }', '0.graphql:1: An operation needs a name.'],
  ['a half-written text', 'query A { user {', '0.graphql:1: Syntax Error: Expected Name, found <EOF>.'],
])('%s is reported with its file and line', (_, text, problem) => {
  // The whole list is compared, so each text may contain one mistake only. A standard mistake such
  // as the typo keeps the project's own rules from running, and adds no messages of theirs.
  expect(check(text).problems).toEqual([problem]);
});

test('two screens that share a list ask for the same rows', () => {
  const ask = (name: string, fields: string) => `query ${name} { fans { edges { node { ... on User { ${fields} } } } } }`;
  // B gets `id` and `name` through the fragment, which matches A; the local `age` doesn't count as
  // a difference.
  expect(check(ask('A', 'id name'), 'fragment F on User { id name }', ask('B', '...F age @client')).problems).toEqual([]);
  // The later document is reported, and its message points to the earlier one.
  expect(check(ask('A', 'id name'), ask('B', 'id')).problems).toEqual([
    '1.graphql:1: 0.graphql:1 asks Query.fans for other rows ("name"); share a fragment.',
  ]);
});

test('lists that always differ in what tells them apart may have other rows', () => {
  const ask = (name: string, type: string, fields: string) =>
    `query ${name}($type: String${type}) { fans(type: $type) { edges { node { ... on User { ${fields} } } } } }`;
  // The defaults "near" and "far" make two lists, so A and B may differ. C has no default and
  // isn't reported either, though it asks for `born`.
  expect(check(ask('A', ' = "near"', 'id name'), ask('B', ' = "far"', 'id'), ask('C', '', 'id born')).problems).toEqual([]);
  expect(check(ask('A', ' = "near"', 'id name'), ask('B', ' = "near"', 'id')).problems).toHaveLength(1);
});

test('a name can be given once', () => {
  // Both definitions belong to the error, but only the first location is printed.
  expect(check('query A { user { id } }', 'query A { user { id born } }').problems).toEqual([
    '0.graphql:1: There can be only one operation named "A".',
  ]);
});

test('a broken document affects only those that need it', () => {
  const documents = check(
    'fragment Name on User { nmae }',
    'query A { user { id ...Name } }',
    'query B { user { id name age @client } }',
  );
  // A is not a mistake of its own: it only lacks the fragment, so the typo remains the one
  // problem.
  expect(documents.problems).toHaveLength(1);
  // 0.graphql is broken and 1.graphql can't reach its fragment, which leaves B.
  expect(documents.files.map(({ path }) => path)).toEqual(['2.graphql']);
});

test("a page's rows are typed as what its document selects", () => {
  const documents = check('query A($first: Int!) { items(first: $first) { edges { node { ... on User { id age @client } } } } }');
  // If the file is missing, `text` is undefined and the expectation below fails, instead of the
  // destructuring.
  const { text } = generate(documents).find(({ path }) => path === '0.generated.ts') ?? {};
  // `node` is a Node to the schema, but nothing is selected for UserItem, so only User is left.
  // `edges` and `node` lose their null because the cache guarantees them, while `age` keeps its
  // own.
  expect(text).toContain("edges: Array<{ __typename: 'Edge'; node: { __typename: 'User'; id: string; age: number | null } }>");
  expect(text).toContain('AQueryVariables = { first: number }');
});
