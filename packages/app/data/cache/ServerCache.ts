import { InMemoryCache } from '@apollo/client';
import { createClockAndLanguage } from './clockAndLanguage';

/** The normalised store, which tells when it has changed, and knows the time and the language of what it computes. */
export class ServerCache extends InMemoryCache {
  readonly clockAndLanguage = createClockAndLanguage(this);
  private listeners = new Set<() => void>();

  onChange(listener: () => void) {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    // Runs while the parent's constructor is still at work, too.
    this.listeners?.forEach((listener) => listener());
  }
}
