import {
  type ASTVisitor,
  getNamedType,
  GraphQLError,
  isAbstractType,
  Kind,
  type SelectionSetNode,
  type ValidationContext,
} from 'graphql';
import type { Schema } from './readDocuments.ts';

/** What our documents keep besides the rules of the language. */
export const documentRules = ({ localFields }: Schema) => [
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

  // The cache compares type names, and knows no family of types.
  function ConditionsNameOneType(context: ValidationContext): ASTVisitor {
    return {
      NamedType(node, _key, parent) {
        const isCondition =
          parent &&
          'kind' in parent &&
          [Kind.INLINE_FRAGMENT, Kind.FRAGMENT_DEFINITION].includes(parent.kind as Kind.INLINE_FRAGMENT);
        if (!isCondition || !isAbstractType(context.getSchema().getType(node.name.value))) return;
        context.reportError(
          new GraphQLError(`${node.name.value} stands for several types; name each in a condition of its own.`, { nodes: node }),
        );
      },
    };
  },

  // The cache tells two holders' records of one item apart by the holder.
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
];
