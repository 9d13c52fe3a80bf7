import { EventEmitter, on } from 'node:events';
import { afterCommit } from '../world/store.ts';

const topics = new EventEmitter().setMaxListeners(0);

/** Tells the subscribers of a topic, once the mutation around it has succeeded. */
export const publish = (topic: string, payload: unknown) => afterCommit(() => void topics.emit(topic, payload));

interface Listening {
  /** Sent as soon as somebody subscribes. */
  first?: unknown;
  /** Leaves out what isn't meant for this subscriber. */
  filter?: (payload: never) => boolean;
}

/** What a resolver of a subscription field returns: every later payload of the topic. */
export function listen(topic: string, { first, filter = () => true }: Listening = {}): AsyncIterableIterator<unknown> {
  const events = on(topics, topic) as AsyncIterableIterator<[never]>;
  let waiting = first;
  return {
    [Symbol.asyncIterator]() {
      return this;
    },
    async next() {
      if (waiting !== undefined) {
        const value = waiting;
        waiting = undefined;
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
