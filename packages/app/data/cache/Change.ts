import type { ApolloCache, FieldFunctionOptions, Reference, StoreObject } from '@apollo/client';
import { OrderBy } from '../types/schema.generated';
import { isSameNode, parseStoreFieldArgs, type StoredEdge, type StoredPage } from './cursorPagination';
import type { CacheRecord } from './localFields';

interface ListOptions {
  /** Selects among the cached lists of one field, by their key arguments. */
  where?: (keyArguments: Record<string, unknown>) => boolean;
  /** Finds the rows to remove; by default those with the same record. */
  isSame?: (node: CacheRecord) => boolean;
}

/** Removes rows. The cursor of each moves to the row before it, so that the next page still starts at the same place. */
function withoutRows(edges: readonly StoredEdge[], isRemoved: (node: CacheRecord) => boolean) {
  const kept: StoredEdge[] = [];
  for (const edge of edges) {
    const before = kept.at(-1);
    if (!isRemoved(edge.node)) kept.push(edge);
    else if (before && edge.cursor) kept[kept.length - 1] = { ...before, cursor: edge.cursor };
  }
  return kept;
}

export const root: Reference = { __ref: 'ROOT_QUERY' };

/**
 * Cache updates after a mutation: its result, its arguments, and helpers to change other records and lists. Lists and counts that
 * aren't cached are skipped, not created.
 */
export class Change<Arguments = unknown> {
  constructor(
    readonly result: Reference,
    readonly args: Arguments,
    private readonly cache: ApolloCache,
    private readonly options: Pick<FieldFunctionOptions, 'readField' | 'toReference'>,
  ) {}

  /** A field of the answer, or of another record. */
  read<Value>(field: string, ...from: [CacheRecord?]) {
    const target = from.length ? from[0] : this.result;
    return target ? this.options.readField<Value>(field, target) : undefined;
  }

  record(type: string, id: string | null | undefined) {
    return id ? this.options.toReference({ __typename: type, id }) : undefined;
  }

  /** All cached records of these types. */
  records(types: readonly string[]) {
    const ids = Object.keys(this.cache.extract() as object);
    return ids.filter((id) => types.includes(id.split(':')[0] ?? '')).map((id): Reference => ({ __ref: id }));
  }

  /** Writes an object into the cache, and returns a reference to its record. */
  write(object: StoreObject) {
    return this.options.toReference(object, true);
  }

  get viewer() {
    return this.read<Reference>('user', root);
  }

  update<Value>(
    target: CacheRecord,
    field: string,
    change: (value: Value | null, keyArguments: Record<string, unknown>) => unknown,
  ) {
    const id = target && this.cache.identify(target);
    if (!id) return;
    const modify = (value: Value | null, { storeFieldName }: { storeFieldName: string }) =>
      change(value, parseStoreFieldArgs(storeFieldName) ?? {});
    this.cache.modify({ id, fields: { [field]: modify as never } });
  }

  private updateEdges(
    target: CacheRecord,
    field: string,
    where: ListOptions['where'],
    change: (edges: StoredEdge[]) => StoredEdge[],
  ) {
    this.update<StoredPage>(target, field, (list, keyArguments) =>
      where?.(keyArguments) === false ? list : { __typename: 'PageResult', ...list, edges: change(list?.edges ?? []) },
    );
  }

  prepend(target: CacheRecord, field: string, node: CacheRecord = this.result, { where }: Pick<ListOptions, 'where'> = {}) {
    this.updateEdges(target, field, where, (edges) => [
      { __typename: 'Edge', node, isPutAhead: true },
      ...withoutRows(edges, (other) => isSameNode(other, node)),
    ]);
  }

  append(target: CacheRecord, field: string, node: CacheRecord = this.result, { where }: Pick<ListOptions, 'where'> = {}) {
    this.updateEdges(target, field, where, (edges) => [
      ...withoutRows(edges, (other) => isSameNode(other, node)),
      { __typename: 'Edge', node },
    ]);
  }

  removeRow(target: CacheRecord, field: string, { where, isSame = (node) => isSameNode(node, this.result) }: ListOptions = {}) {
    this.updateEdges(target, field, where, (edges) => withoutRows(edges, isSame));
  }

  /** The next first page replaces the list, with all further pages. Until then it stays as it is. */
  invalidateList(target: CacheRecord, field: string) {
    this.updateEdges(target, field, undefined, (edges) => edges.map((edge) => ({ ...edge, isPutAhead: true })));
  }

  count(target: CacheRecord, field: string, difference: 1 | -1) {
    this.update<number>(target, field, (value) => Math.max(0, (value ?? 0) + difference));
  }

  /** Evicts a field, whatever its arguments; screens that show it refetch. */
  evictField(target: CacheRecord, field: string) {
    const id = target && this.cache.identify(target);
    if (id) this.cache.evict({ id, fieldName: field });
  }

  /** Evicts a record. Lists leave it out when they are next read. */
  remove(target: CacheRecord) {
    const id = target && this.cache.identify(target);
    if (!id) return;
    this.cache.evict({ id });
    this.cache.gc();
  }
}

/** A cache update for delete mutations: evicts the record whose id is the mutation's argument `id`. */
export const removeRecord = (type: string) => (change: Change<{ id?: string }>) =>
  change.remove(change.record(type, change.args.id));

/** Whether a list is sorted newest first. */
export const isNewestFirst = ({ orderBy }: Record<string, unknown>) => orderBy !== OrderBy.Asc;

/** Whether a list with this filter, one value or several, contains a record with this value. Without a filter it does. */
export const matchesFilter = (filter: unknown, value: unknown) =>
  filter === undefined || ([filter] as unknown[]).flat().includes(value);
