import type { TypePolicies } from '@apollo/client';
import type { Change } from './Change';
import type { LocalField } from './localFields';

/** All that the cache knows of one subject, besides what the server sends. */
export interface CacheRules {
  /** By type: the fields that documents mark with @client. */
  fields?: Record<string, Record<string, LocalField>>;
  /** By mutation: what it changes besides the records in its answer. */
  merges?: Record<string, (change: Change<never>) => void>;
  /** What is read or stored in a way of its own. */
  policies?: TypePolicies;
}
