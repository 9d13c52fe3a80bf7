import { now } from './clock.ts';
import { newId, type Row, table } from './store.ts';

interface Mail {
  to: string;
  subject: string;
  link?: string;
  code?: string;
}

const mails = table<Mail & Row & { at: number }>('Mail');

/** Stores a mail instead of sending it; it can be read at "/__platform/mail". */
export function sendMail(mail: Mail) {
  mails.put({ id: newId(), at: now(), ...mail });
}

export const sentMails = (): Mail[] => mails.all().map(({ id: _id, at: _at, ...mail }) => mail);
