import type { FieldFunctionOptions, FieldReadFunction, Reference, StoreObject, TypePolicies } from '@apollo/client';
import { DateUtil } from '../dates/DateUtil';
import type { CacheRules } from './CacheRules';
import { dependOnClock } from './clock';

export type CacheRecord = Reference | StoreObject | null | undefined;

interface Source {
  /** Reads a field of the object itself, or of another one. */
  get: <Value = unknown>(name: string, from?: CacheRecord) => Value | null | undefined;
  record: (type: string, id: string) => CacheRecord;
  /** Whether a time has passed; the field is recomputed within a minute when it does. */
  hasPassed: (time: number) => boolean;
  /** Whole months since then. */
  monthsSince: (time: number) => number;
  /** For texts with a date: recomputes the field as time passes, and when the language changes. */
  dependOnClock: (time: number) => void;
  /** Those of the query that reads the field. */
  variables: Record<string, unknown> | undefined;
}

/** Computes a local (`@client`) field from cached data. */
export type LocalField = (source: Source) => unknown;

const time =
  (format: (time: number) => string) =>
  (name: string): LocalField =>
  ({ get, dependOnClock }) => {
    const value = get<number>(name);
    if (!value) return null;
    dependOnClock(value);
    return format(value);
  };

/** "2024/05/01" */
export const date = time((value) => DateUtil.formatDate(value));

/** "2024/05/01 12:30" */
export const dateAndTime = time(DateUtil.format);

/** "May 1, 2024PM00:30" */
export const moment = time(DateUtil.formatMoment);

/** "3 hours ago", of what has happened. */
export const timeAgo = time(DateUtil.formatAge);

/** "in 3 hours", of what is planned. */
export const timeUntil = time(DateUtil.formatRelative);

export const sumOf = ({ get }: Source, names: string[]) => names.reduce((total, name) => total + (get<number>(name) ?? 0), 0);

/** "1,234", of one number or the sum of several; never "-0". */
export const amount =
  (...names: string[]): LocalField =>
  (source) =>
    (Math.round(sumOf(source, names)) || 0).toLocaleString('en-US');

/** Type policies that compute local (`@client`) fields whenever they are read. */
export function localFieldPolicies(fields: CacheRules['fields'] = {}): TypePolicies {
  /** The stored value is ignored: answers that didn't pass through the cache have null there. */
  const compute =
    (field: LocalField): FieldReadFunction =>
    (_stored, options: FieldFunctionOptions) => {
      const get = <Value>(name: string, ...from: [CacheRecord?]) =>
        from.length ? from[0] && options.readField<Value>(name, from[0]) : options.readField<Value>(name);
      return field({
        get,
        record: (type, id) => options.toReference({ __typename: type, id }),
        hasPassed: (moment) => {
          dependOnClock(options, moment);
          return moment < Date.now();
        },
        monthsSince: (moment) => {
          dependOnClock(options, moment);
          return DateUtil.diff(moment, 'month');
        },
        dependOnClock: (moment) => dependOnClock(options, moment),
        variables: options.variables,
      });
    };

  return Object.fromEntries(
    Object.entries(fields).map(([type, ofType]) => [
      type,
      { fields: Object.fromEntries(Object.entries(ofType).map(([name, field]) => [name, { read: compute(field) }])) },
    ]),
  );
}
