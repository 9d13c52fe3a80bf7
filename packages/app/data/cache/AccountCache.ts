import { type Cache, InMemoryCache, type Reference } from '@apollo/client';
import { getCacheAccount } from '../client/account';

/** The normalised store, which tells when it has changed and belongs to one account at a time. */
export class AccountCache extends InMemoryCache {
  private listeners = new Set<() => void>();

  onChange(listener: () => void) {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }

  override write(options: Cache.WriteOptions & { extensions?: { account?: string | null } }): Reference | undefined {
    // A slow answer to the account before: its asker has it, this account must not.
    const { account } = options.extensions ?? {};
    if (account !== undefined && account !== getCacheAccount()) return undefined;
    return super.write(options);
  }

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    // Runs while the parent's constructor is still at work, too.
    this.listeners?.forEach((listener) => listener());
  }
}
