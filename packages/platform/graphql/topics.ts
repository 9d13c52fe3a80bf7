import { EventEmitter, on } from 'node:events';
import { afterCommit } from '../world/store.ts';

const topics = new EventEmitter().setMaxListeners(0);

/** Tells the subscribers of a topic, once the mutation around it has succeeded. */
export const publish = (topic: string, payload: unknown) => afterCommit(() => void topics.emit(topic, payload));

/** What a resolver of a subscription field returns: every later payload of the topic. */
export function listen(topic: string): AsyncIterableIterator<unknown> {
  const events = on(topics, topic) as AsyncIterableIterator<[unknown]>;
  return {
    [Symbol.asyncIterator]() {
      return this;
    },
    async next() {
      const event = await events.next();
      return event.done ? event : { done: false, value: event.value[0] };
    },
    async return() {
      await events.return?.();
      return { done: true, value: undefined };
    },
  };
}
