import {
  type ASTNode,
  type ASTVisitor,
  type FieldNode,
  GraphQLError,
  getNamedType,
  isAbstractType,
  isObjectType,
  Kind,
  type OperationDefinitionNode,
  print,
  type SelectionSetNode,
  type ValidationContext,
} from 'graphql';
import type { Schema } from './readDocuments.ts';

/** Every field of a selection as a path ("edges.node.id"), fragments included, but without the cache's own (`@client`). */
function listPaths(set: SelectionSetNode | undefined, context: ValidationContext, prefix = ''): string[] {
  return (set?.selections ?? []).flatMap((selection) => {
    if (selection.kind === Kind.FRAGMENT_SPREAD)
      return listPaths(context.getFragment(selection.name.value)?.selectionSet, context, prefix);
    if (selection.kind === Kind.INLINE_FRAGMENT) return listPaths(selection.selectionSet, context, prefix);
    if (selection.directives?.some((directive) => directive.name.value === 'client')) return [];
    const path = `${prefix}${selection.name.value}`;
    return [path, ...listPaths(selection.selectionSet, context, `${path}.`)];
  });
}

/** The fields selected on a record itself. `type` is set for those in a fragment on one type. */
function listFields(set: SelectionSetNode, context: ValidationContext, type?: string): { name: string; type?: string }[] {
  return set.selections.flatMap((selection) => {
    if (selection.kind === Kind.FIELD) return [{ name: selection.name.value, type }];
    const part = selection.kind === Kind.FRAGMENT_SPREAD ? context.getFragment(selection.name.value) : selection;
    return part ? listFields(part.selectionSet, context, part.typeCondition?.name.value ?? type) : [];
  });
}

/** The values that a document gives these arguments: a literal, or a variable's default. */
function listFixedArguments(field: FieldNode, names: readonly string[], operation: OperationDefinitionNode | undefined) {
  return names.map((name) => {
    const value = field.arguments?.find((argument) => argument.name.value === name)?.value;
    if (value?.kind !== Kind.VARIABLE) return value ? print(value) : '';
    const variable = operation?.variableDefinitions?.find((each) => each.variable.name.value === value.name.value);
    return variable?.defaultValue ? print(variable.defaultValue) : '';
  });
}

const locationOf = ({ loc }: ASTNode) => (loc ? `${loc.source.name}:${loc.startToken.line}` : '');

/** Each user has only one of these, so the server gives it no id. */
const recordsWithoutId = ['myRanking'];

/** Types that the cache doesn't identify by `id`. The schema has that field only because every row of a page needs one. */
export const typesKnownByContent = ['TradeCandidate', 'Transaction'];

/**
 * Validation rules for our documents, besides the standard ones. `pagedFields` are the lists that the cache merges page by page.
 */
export const documentRules = ({ localFields }: Schema, pagedFields: Record<string, Record<string, readonly string[]>>) => [
  function NamedOperations(context: ValidationContext): ASTVisitor {
    return {
      OperationDefinition(node) {
        if (!node.name) context.reportError(new GraphQLError('An operation needs a name.', { nodes: node }));
      },
    };
  },

  function LocalFieldsStayHere(context: ValidationContext): ASTVisitor {
    return {
      Field(node) {
        const name = `${context.getParentType()?.name}.${node.name.value}`;
        const marked = node.directives?.some((directive) => directive.name.value === 'client') ?? false;
        if (marked === localFields.has(name) || !context.getFieldDef()) return;
        const message = marked
          ? `${name} comes from the server; take @client away.`
          : `${name} is computed here; mark it with @client.`;
        context.reportError(new GraphQLError(message, { nodes: node }));
      },
    };
  },

  // Apollo's cache compares type names, and knows no interfaces or unions.
  function ConditionsNameOneType(context: ValidationContext): ASTVisitor {
    return {
      NamedType(node, _key, parent) {
        const isCondition = parent && 'kind' in parent && [Kind.INLINE_FRAGMENT, Kind.FRAGMENT_DEFINITION].includes(parent.kind);
        if (!isCondition || !isAbstractType(context.getSchema().getType(node.name.value))) return;
        context.reportError(
          new GraphQLError(`${node.name.value} stands for several types; name each in a condition of its own.`, { nodes: node }),
        );
      },
    };
  },

  // The cache keeps a `UserItem` for each owner, whose id is part of its key.
  function UserItemsNameTheirHolder(context: ValidationContext): ASTVisitor {
    const namesHolder = (set: SelectionSetNode) =>
      set.selections.some((selection) =>
        selection.kind === Kind.FIELD
          ? selection.name.value === 'user' &&
            selection.selectionSet?.selections.some((inner) => inner.kind === Kind.FIELD && inner.name.value === 'id')
          : true,
      );
    return {
      SelectionSet(node) {
        const type = context.getParentType();
        if (type && getNamedType(type).name === 'UserItem' && !namesHolder(node)) {
          context.reportError(new GraphQLError('A selection on UserItem needs `user { id }`.', { nodes: node }));
        }
      },
    };
  },

  // A record written without its id replaces the normalised one, and other lists lack its data.
  function RecordsNameTheirId(context: ValidationContext): ASTVisitor {
    return {
      Field(node) {
        const type = context.getType();
        if (!node.selectionSet || !type || recordsWithoutId.includes(node.name.value)) return;
        const fields = listFields(node.selectionSet, context);
        for (const name of new Set([getNamedType(type).name, ...fields.map((field) => field.type ?? '')])) {
          const record = context.getSchema().getType(name);
          const isNamed = fields.some((field) => field.name === 'id' && (field.type ?? name) === name);
          if (isObjectType(record) && record.getFields().id && !isNamed && !typesKnownByContent.includes(name))
            context.reportError(new GraphQLError(`${name} has an id; ask for it.`, { nodes: node }));
        }
      },
    };
  },

  // The cache recognises an image by its `uri`. Without it, the sizes that other screens show are lost.
  function PicturesNameTheirFile(context: ValidationContext): ASTVisitor {
    return {
      Field(node) {
        const type = getNamedType(context.getType());
        if (!node.selectionSet || !isObjectType(type) || !type.getFields().smallUri) return;
        if (!listFields(node.selectionSet, context).some(({ name }) => name === 'uri'))
          context.reportError(new GraphQLError(`${type.name} is known by its uri; ask for it.`, { nodes: node }));
      },
    };
  },

  function PagedListsAreKnown(context: ValidationContext): ASTVisitor {
    /** By list: the fields of a row that the first document selects, and where. */
    const rows = new Map<string, { selected: Set<string>; location: string }>();
    let operation: OperationDefinitionNode | undefined;
    return {
      OperationDefinition: {
        enter: (node) => {
          operation = node;
        },
        leave: () => {
          operation = undefined;
        },
      },
      Field(node) {
        const list = `${context.getParentType()?.name}.${node.name.value}`;
        const paths = listPaths(node.selectionSet, context);
        const [type = '', field = ''] = list.split('.');
        const keys = pagedFields[type]?.[field];
        if (!keys) {
          if (paths.includes('pageInfo'))
            context.reportError(
              new GraphQLError(`${list} has further pages; name it in data/cache/pagedFields.ts.`, { nodes: node }),
            );
          return;
        }
        for (const argument of node.arguments ?? []) {
          const name = argument.name.value;
          if (name === 'pageInput' || keys.includes(name)) continue;
          const message = `Lists of ${list} that differ in "${name}" are one to the cache; name it in data/cache/pagedFields.ts.`;
          context.reportError(new GraphQLError(message, { nodes: argument }));
        }
        const selected = new Set(paths.filter((path) => path.startsWith('edges.node.')));
        // Lists that always differ in such an argument have cache entries of their own.
        const key = [list, ...listFixedArguments(node, keys, operation)].join(' ');
        const first = rows.get(key);
        if (!first) {
          rows.set(key, { selected, location: locationOf(node) });
          return;
        }
        // Both screens share one cached list: rows loaded by one would lack the other's fields.
        const difference =
          [...selected].find((path) => !first.selected.has(path)) ?? [...first.selected].find((path) => !selected.has(path));
        if (difference)
          context.reportError(
            new GraphQLError(
              `${first.location} asks ${list} for other rows ("${difference.replace('edges.node.', '')}"); share a fragment.`,
              { nodes: node },
            ),
          );
      },
    };
  },
];
