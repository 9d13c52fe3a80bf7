import { normalizeEmail } from './accounts.ts';
import { minute, now } from './clock.ts';
import { sendMail } from './mail.ts';
import { type Row, table } from './store.ts';

const lifetime = 30 * minute;
const triesAllowed = 10;

/** The last code that was mailed to an e-mail address, which is also the id. */
interface EmailVerification extends Row {
  email: string;
  code: string;
  verified: boolean;
  tries: number;
  expiresAt: number;
}

const verifications = table<EmailVerification>('EmailVerification');

export function sendCode(address: string) {
  const email = normalizeEmail(address);
  const code = String(crypto.getRandomValues(new Uint32Array(1))[0] ?? 0)
    .padStart(6, '0')
    .slice(-6);
  sendMail({ to: email, subject: '認証コード / Your verification code', code });
  return verifications.put({ id: email, email, code, verified: false, tries: 0, expiresAt: now() + lifetime });
}

type CodeCheck = 'right' | 'wrong' | 'expired';

/** Checks a mailed code. A right one can be checked again until it expires: the answer to the first check may have been lost. */
export function checkCode(address: string, code: string): CodeCheck {
  const sent = verifications.get(normalizeEmail(address));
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
  const sent = verifications.get(normalizeEmail(address));
  return Boolean(sent?.verified && sent.expiresAt > now());
}

export const deleteCode = (address: string) => verifications.delete(normalizeEmail(address));
