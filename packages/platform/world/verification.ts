import { minute, now } from './clock.ts';
import { sendMail } from './mail.ts';
import { type Row, table } from './store.ts';

const lifetime = 30 * minute;
const triesAllowed = 10;

/** The code that an address was sent last; the id is the address. */
interface EmailVerification extends Row {
  email: string;
  code: string;
  verified: boolean;
  tries: number;
  expiresAt: number;
}

const verifications = table<EmailVerification>('EmailVerification');

const normal = (email: string) => email.trim().toLowerCase();

export function sendCode(address: string) {
  const email = normal(address);
  const code = String(crypto.getRandomValues(new Uint32Array(1))[0] ?? 0)
    .padStart(6, '0')
    .slice(-6);
  sendMail({ to: email, subject: '確認コード / Your verification code', code });
  return verifications.put({ id: email, email, code, verified: false, tries: 0, expiresAt: now() + lifetime });
}

export type CodeCheck = 'right' | 'wrong' | 'expired';

/** A right code can be checked again while it lives: the answer to the first check may have been lost. */
export function checkCode(address: string, code: string): CodeCheck {
  const sent = verifications.get(normal(address));
  if (!sent) return 'wrong';
  if (sent.expiresAt <= now() || sent.tries >= triesAllowed) return 'expired';
  if (sent.code !== code.trim()) {
    verifications.patch(sent.id, { tries: sent.tries + 1 });
    return 'wrong';
  }
  verifications.patch(sent.id, { verified: true });
  return 'right';
}

export function isVerified(address: string) {
  const sent = verifications.get(normal(address));
  return Boolean(sent?.verified && sent.expiresAt > now());
}

export const forgetCode = (address: string) => verifications.delete(normal(address));
