/** A record of the in-memory database. Its id is unique within its type. Records are frozen: change one with `patch` or `put`. */
export interface Row {
  readonly id: string;
}

type Rows = Map<string, Row>;

/** An open transaction; they can be nested. */
interface Level {
  /** The tables' rows before the first change in this transaction, for a rollback. */
  before: Map<Table<never>, Rows>;
  effects: (() => void)[];
}

const tables = new Map<string, Table<never>>();
const types = new WeakMap<object, string>();
const levels: Level[] = [];
const listeners = new Set<() => void>();

function freeze<Value>(value: Value): Value {
  if (value && typeof value === 'object' && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(freeze);
  }
  return value;
}

/** All records of one type. */
export class Table<R extends Row> {
  #rows: Map<string, R> = new Map();

  constructor(readonly type: string) {}

  get = (id: string | null | undefined): R | undefined => (id ? this.#rows.get(id) : undefined);

  /** In the order in which they were first put. */
  all = (): R[] => [...this.#rows.values()];

  where = (test: (row: R) => boolean): R[] => this.all().filter(test);

  find(test: (row: R) => boolean): R | undefined {
    for (const row of this.#rows.values()) if (test(row)) return row;
    return undefined;
  }

  put(row: R): R {
    this.#beforeChange();
    types.set(row, this.type);
    this.#rows.set(row.id, freeze(row));
    return row;
  }

  patch(id: string, changes: Partial<R>): R {
    const row = this.#rows.get(id);
    if (!row) throw new Error(`There is no ${this.type} "${id}".`);
    return this.put({ ...row, ...changes, id });
  }

  delete(id: string) {
    this.#beforeChange();
    this.#rows.delete(id);
  }

  replace(rows: Map<string, R>) {
    this.#rows = rows;
    notifyListeners();
  }

  #beforeChange() {
    const level = levels.at(-1);
    const self = this as unknown as Table<never>;
    if (level && !level.before.has(self)) level.before.set(self, new Map(this.#rows));
    notifyListeners();
  }
}

function notifyListeners() {
  for (const listener of listeners) listener();
}

/** The table of a type, created on first use. The type is also the name of the rows' GraphQL type, if they have one. */
export function table<R extends Row>(type: string): Table<R> {
  const known = tables.get(type) ?? new Table<never>(type);
  tables.set(type, known);
  return known;
}

export function findTable(type: string): Table<Row> | undefined {
  return tables.get(type);
}

export const tableTypes = () => [...tables.keys()];

export const typeOfRow = (row: object) => types.get(row);

/**
 * Runs changes atomically: if `callback` throws, all tables are rolled back. Every mutation already runs in one. It can't be
 * async, so no other request ever sees half of it.
 */
export function transaction<Result>(callback: () => Result): Result {
  const level: Level = { before: new Map(), effects: [] };
  levels.push(level);
  try {
    const result = callback();
    if (result instanceof Promise) {
      result.catch(() => {});
      throw new Error('A transaction cannot wait: its changes would mix with those of other requests.');
    }
    levels.pop();
    const outer = levels.at(-1);
    if (outer) {
      for (const [each, rows] of level.before) if (!outer.before.has(each)) outer.before.set(each, rows);
      outer.effects.push(...level.effects);
    } else {
      for (const effect of level.effects) effect();
    }
    return result;
  } catch (error) {
    if (levels.at(-1) === level) levels.pop();
    for (const [each, rows] of level.before) each.replace(rows as Map<string, never>);
    throw error;
  }
}

/** Runs a side effect that can't be rolled back, such as notifying subscribers, once the outermost transaction has succeeded. */
export function afterCommit(effect: () => void) {
  const level = levels.at(-1);
  if (level) level.effects.push(effect);
  else effect();
}

export function onChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const dumpTables = () => Object.fromEntries([...tables].map(([type, each]) => [type, each.all() as Row[]]));

export function fillTables(dump: Record<string, Row[]>) {
  for (const [type, each] of tables) {
    each.replace(new Map<string, never>());
    for (const row of dump[type] ?? []) each.put(row as never);
  }
}

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export function newId(length = 20) {
  return Array.from(crypto.getRandomValues(new Uint32Array(length)), (number) => letters[number % letters.length]).join('');
}
