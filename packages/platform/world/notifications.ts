import { now } from './clock.ts';
import { onAccountDeleted } from './people.ts';
import { newId, type Row, table } from './store.ts';

/** A notification to one fan. */
export interface Notification extends Row {
  userId: string;
  title: string;
  body: string;
  /** The page to open, as a path of the application. */
  link: string | null;
  date: number;
}

export const notifications = table<Notification>('Notification');

export const notify = (userId: string, content: Pick<Notification, 'title' | 'body' | 'link'>) =>
  notifications.put({ id: newId(), userId, date: now(), ...content });

onAccountDeleted((userId) => {
  for (const { id } of notifications.where((each) => each.userId === userId)) notifications.delete(id);
});
