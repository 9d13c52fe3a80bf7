import { EventEmitter, on } from 'node:events';
import { afterCommit } from '../world/store.ts';

const topics = new EventEmitter().setMaxListeners(0);

/** Sends a payload to the subscribers of a topic, once the mutation around it has succeeded. */
export const publish = (topic: string, payload: unknown) => afterCommit(() => void topics.emit(topic, payload));

interface ListenOptions {
  /** Sent at once when somebody subscribes. */
  first?: unknown;
  /** Whether this subscriber gets a payload. */
  filter?: (payload: never) => boolean;
}

/** The async iterator that the resolver of a subscription returns: every payload published to the topic from now on. */
export function listen(topic: string, { first, filter = () => true }: ListenOptions = {}): AsyncIterableIterator<unknown> {
  const events = on(topics, topic) as AsyncIterableIterator<[never]>;
  let pending = first;
  return {
    [Symbol.asyncIterator]() {
      return this;
    },
    async next() {
      if (pending !== undefined) {
        const value = pending;
        pending = undefined;
        return { done: false, value };
      }
      let event = await events.next();
      while (!event.done && !filter(event.value[0])) event = await events.next();
      return event.done ? event : { done: false, value: event.value[0] };
    },
    async return() {
      await events.return?.();
      return { done: true, value: undefined };
    },
  };
}
