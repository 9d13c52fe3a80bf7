// @vitest-environment node
import { Source } from 'graphql';
import { expect, test } from 'vitest';
import { generate } from './generate.ts';
import { buildSchema, checkDocuments } from './readDocuments.ts';

const schema = buildSchema(
  new Source(`
    interface Node { id: ID }
    type Query { user: User items(first: Int!): PageResult }
    type PageResult { edges: [Edge!] }
    type Edge { node: Node }
    type User implements Node { id: ID! name: String born: Int }
    type UserItem implements Node { id: ID! count: Int user: User }
  `),
  new Source(`
    directive @client on FIELD
    extend type User { age: Int }
    extend type NotYetThere { age: Int }
  `),
);

const check = (...texts: string[]) =>
  checkDocuments(
    schema,
    texts.map((text, index) => new Source(text, `${index}.graphql`)),
  );

test.each([
  ['a typo', 'query A {\n  user { nmae }\n}', '0.graphql:2: Cannot query field "nmae" on type "User". Did you mean "name"?'],
  [
    'a missing variable',
    'query A {\n  items(first: $first) { edges { node { id } } }\n}',
    '0.graphql:2: Variable "$first" is not defined by operation "A".',
  ],
  [
    'a local field that would go out',
    'query A { user { age } }',
    '0.graphql:1: User.age is computed here; mark it with @client.',
  ],
  [
    "a server's field that would never be asked for",
    'query A { user { name @client } }',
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
  ['no name', 'query { user { name } }', '0.graphql:1: An operation needs a name.'],
  ['a half-written text', 'query A { user {', '0.graphql:1: Syntax Error: Expected Name, found <EOF>.'],
])('%s is told with its place', (_, text, problem) => {
  expect(check(text).problems).toEqual([problem]);
});

test('a name can be given once', () => {
  expect(check('query A { user { name } }', 'query A { user { born } }').problems).toEqual([
    '0.graphql:1: There can be only one operation named "A".',
  ]);
});

test('a broken document holds up only those that need it', () => {
  const documents = check(
    'fragment Name on User { nmae }',
    'query A { user { ...Name } }',
    'query B { user { name age @client } }',
  );
  expect(documents.problems).toHaveLength(1);
  expect(documents.files.map(({ path }) => path)).toEqual(['2.graphql']);
});

test("a page's rows are typed as what its document selects", () => {
  const documents = check('query A($first: Int!) { items(first: $first) { edges { node { ... on User { id age @client } } } } }');
  const { text } = generate(documents).find(({ path }) => path === '0.generated.ts') ?? {};
  expect(text).toContain("edges: Array<{ __typename: 'Edge'; node: { __typename: 'User'; id: string; age: number | null } }>");
  expect(text).toContain('AQueryVariables = { first: number }');
});
