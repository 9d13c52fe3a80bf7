import { InMemoryCache } from '@apollo/client';

/** Apollo's in-memory cache, with listeners for every change. */
export class ServerCache extends InMemoryCache {
  private listeners = new Set<() => void>();

  onChange(listener: () => void) {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    // The parent's constructor calls this too, before there are listeners.
    this.listeners?.forEach((listener) => listener());
  }
}
