/*
 * Turns the variables and selections of GraphQL operations and fragments into the text of
 * TypeScript types. A selection is printed by recursion: for each concrete type its fields are
 * gathered through the fragments, each field prints its output type, and an object within it
 * starts over as a selection of its own. Along the way the printer notes which schema types and
 * fragments the text names and which fields were selected, so its three sets are complete only
 * once everything has been printed. It relies on valid documents, since an unknown field has no
 * type to read.
 */
import {
  type FieldNode,
  type FragmentSpreadNode,
  type GraphQLField,
  type GraphQLInputType,
  type GraphQLNamedType,
  type GraphQLObjectType,
  type GraphQLOutputType,
  getNamedType,
  isAbstractType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
  Kind,
  type OperationDefinitionNode,
  type SelectionNode,
  type SelectionSetNode,
  typeFromAST,
} from 'graphql';
import type { Documents } from './readDocuments.ts';

/**
 * A scalar that is missing here prints as `string`, which suits ID and String; one that arrives as
 * anything else needs an entry.
 */
const scalars: Record<string, string> = { Int: 'number', Float: 'number', Timestamp: 'number', Boolean: 'boolean' };

/** Never null to the screens: the cache drops edges whose node is gone, and returns an empty list for none. */
const alwaysThere = ['PageResult.edges', 'Edge.node'];

/**
 * Takes off the outer layer only: `[Edge!]!` becomes `[Edge!]`.
 */
const withoutNull = (type: GraphQLOutputType) => (isNonNullType(type) ? type.ofType : type);

/** The TypeScript types of one file's documents. */
export class TypePrinter {
  /** Types of the schema that the printed text names. */
  readonly schemaTypes = new Set<string>();
  /** Fragments whose own type the printed text names. */
  readonly fragmentTypes = new Set<string>();
  /** "Type.field" of all that was selected. */
  readonly usedFields = new Set<string>();

  constructor(private documents: Documents) {}

  printVariables({ variableDefinitions = [] }: OperationDefinitionNode) {
    // `{}` would accept almost any value in TypeScript, while this type accepts no keys.
    if (!variableDefinitions.length) return 'Record<string, never>';
    const lines = variableDefinitions.map(({ variable, type: node, defaultValue }) => {
      const type = typeFromAST(this.documents.full, node as never) as GraphQLInputType;
      return this.printInputField(variable.name.value, type, defaultValue !== undefined);
    });
    return `{ ${lines.join('; ')} }`;
  }

  printInputField(name: string, type: GraphQLInputType, hasDefault = false) {
    // `Int!` gives `first: number`, `Int! = 20` gives `first?: number`, and `Int` gives `first?:
    // number | null`: a default lets callers leave the value out, but not send null.
    const required = isNonNullType(type) && !hasDefault;
    return `${name}${required ? '' : '?'}: ${this.printInput(type)}${isNonNullType(type) ? '' : ' | null'}`;
  }

  private printInput(type: GraphQLInputType): string {
    if (isNonNullType(type)) return this.printInput(type.ofType);
    if (isListType(type)) return `Array<${this.printInput(type.ofType)}>`;
    return this.printLeaf(type);
  }

  private printLeaf(type: GraphQLNamedType) {
    if (isScalarType(type)) return scalars[type.name] ?? 'string';
    // These are named, not written out, so the caller has to provide them; it also ends the
    // recursion for an input type that contains itself.
    if (isEnumType(type) || isInputObjectType(type)) this.schemaTypes.add(type.name);
    return type.name;
  }

  /**
   * Several sets arrive when a field is selected more than once: `user { id } user { name }`
   * prints one object with both fields.
   */
  printSelection(parent: GraphQLNamedType, sets: SelectionSetNode[], isRoot = false): string {
    const lone = this.findLoneFragment(parent, sets);
    if (lone) {
      this.fragmentTypes.add(lone.name.value);
      return `${lone.name.value}Fragment`;
    }

    const possible = isAbstractType(parent) ? this.documents.full.getPossibleTypes(parent) : [parent as GraphQLObjectType];
    const shapes = new Map<string, string[]>();
    for (const type of possible) {
      // Types whose fields print alike share one member of the union, such as `{ __typename:
      // 'User' | 'UserItem'; id: string }`.
      const fields = this.collectFields(type, sets);
      const shape = [...fields].map(([name, nodes]) => this.printField(type, name, nodes)).join('; ');
      shapes.set(shape, [...(shapes.get(shape) ?? []), type.name]);
    }
    // A page's rows are all of the type that its document selects.
    if (parent.name === 'Node' && shapes.size > 1) shapes.delete('');
    const printed = [...shapes].map(([shape, names]) => {
      // With six names or more, `__typename` can no longer tell this shape from the others.
      const typename = names.length > 5 ? 'string' : names.map((name) => `'${name}'`).join(' | ');
      return `{ ${[isRoot ? '' : `__typename: ${typename}`, shape].filter(Boolean).join('; ')} }`;
    });
    return printed.join(' | ');
  }

  /** Returns the fragment if a selection is nothing else: its type has a name already. */
  private findLoneFragment(parent: GraphQLNamedType, sets: SelectionSetNode[]): FragmentSpreadNode | undefined {
    const [only, ...others] = sets.flatMap(({ selections }) => selections);
    // Even a `__typename` beside the spread makes the selection more than its fragment.
    if (!only || others.length || only.kind !== Kind.FRAGMENT_SPREAD) return undefined;
    const target = this.documents.fragments.get(only.name.value)?.node.typeCondition.name.value;
    // A fragment on a narrower type says nothing of the other types, so it can't stand for the
    // whole, except for the rows of a page.
    return target === parent.name || parent.name === 'Node' ? only : undefined;
  }

  private collectFields(type: GraphQLObjectType, sets: SelectionSetNode[], fields = new Map<string, FieldNode[]>()) {
    const applies = (condition: string | undefined) => {
      const target = condition === undefined ? type : this.documents.full.getType(condition);
      // For User, a condition on User or on an interface that it implements applies; one on
      // UserItem doesn't, and its fields are skipped.
      return target === type || (isAbstractType(target) && this.documents.full.isSubType(target, type));
    };
    const collect = (selection: SelectionNode) => {
      if (selection.kind === Kind.FIELD) {
        const name = selection.alias?.value ?? selection.name.value;
        if (name !== '__typename') fields.set(name, [...(fields.get(name) ?? []), selection]);
        return;
      }
      const fragment =
        selection.kind === Kind.INLINE_FRAGMENT ? selection : this.documents.fragments.get(selection.name.value)?.node;
      // The same map is handed down, so a field found both directly and in a fragment ends up
      // under one key with all its nodes.
      if (fragment && applies(fragment.typeCondition?.name.value)) this.collectFields(type, [fragment.selectionSet], fields);
    };
    for (const set of sets) set.selections.forEach(collect);
    return fields;
  }

  private printField(parent: GraphQLObjectType, name: string, nodes: FieldNode[]) {
    // Validation lets nodes share a response name only if they select the same field, so the first
    // one speaks for all.
    const fieldName = nodes[0]?.name.value ?? name;
    const field = parent.getFields()[fieldName] as GraphQLField<unknown, unknown>;
    this.usedFields.add(`${parent.name}.${fieldName}`);
    // One selection without a condition is enough for the field to be there.
    const conditional = nodes.every(({ directives }) =>
      directives?.some((directive) => ['include', 'skip'].includes(directive.name.value)),
    );
    const nullable = !isNonNullType(field.type) && !alwaysThere.includes(`${parent.name}.${fieldName}`);
    const sets = nodes.flatMap(({ selectionSet }) => selectionSet ?? []);
    return `${name}${conditional ? '?' : ''}: ${this.printOutput(withoutNull(field.type), sets)}${nullable ? ' | null' : ''}`;
  }

  private printOutput(type: GraphQLOutputType, sets: SelectionSetNode[]): string {
    if (isListType(type)) {
      // The selection belongs to the items, so it passes through the list unchanged; `[Int]` gives
      // `Array<number | null>`.
      const item = this.printOutput(withoutNull(type.ofType), sets);
      return `Array<${item}${isNonNullType(type.ofType) ? '' : ' | null'}>`;
    }
    const named = getNamedType(type);
    return isObjectType(named) || isAbstractType(named) ? this.printSelection(named, sets) : this.printLeaf(named);
  }
}
