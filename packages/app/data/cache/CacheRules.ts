import type { TypePolicies } from '@apollo/client';
import type { Change } from './Change';
import type { LocalField } from './localFields';

/** Apollo cache rules for one subject, such as posts. */
export interface CacheRules {
  /** By type: how to compute its local fields, which documents mark with `@client`. */
  fields?: Record<string, Record<string, LocalField>>;
  /** By mutation: how to update the cache beyond the records in its answer. */
  merges?: Record<string, (change: Change<never>) => void>;
  /** Other type policies. */
  policies?: TypePolicies;
}
