import type { ShareOptions } from '@capacitor/share';
import { i18n } from '~/locales/i18n';
import { messageRef } from '../messages/messageRef';

type Failure = { message?: string; code?: string } | null;

/** Closing the sheet is no failure. */
const closed = ['Share canceled', 'Abort due to cancellation of share.'];

/** Opens the share sheet; `{ title, text, url, dialogTitle }`. Many desktop browsers have none: they get the link to paste. */
export async function share(content: ShareOptions) {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share(content);
  } catch (error) {
    const { message = '', code } = (error as Failure) ?? {};
    if (closed.includes(message)) return;
    if (code !== 'UNAVAILABLE' || !content.url || !navigator.clipboard) throw error;
    await navigator.clipboard.writeText(content.url);
    messageRef.current?.showMessage(i18n.t('linkCopied'));
  }
}
