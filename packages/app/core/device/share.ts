import type { ShareOptions } from '@capacitor/share';
import { i18n } from '~/locales/i18n';
import { messageRef } from '../messages/messageRef';

/** Closing the share sheet is no failure. Browsers report it by a name, the phones' plug-in only by this message. */
const isClosed = ({ name, message = '' }: Partial<Error>) =>
  name === 'AbortError' || ['Share canceled', 'Abort due to cancellation of share.'].includes(message);

/** Browsers share and copy only shortly after a tap. */
const isTooLate = ({ name }: Partial<Error>) => name === 'NotAllowedError' && !navigator.userActivation?.isActive;
const askForTap = () => messageRef.current?.showMessage(i18n.t('tapToShare'), 'info');

/** Opens the phone's share sheet; `{ title, text, url, dialogTitle }`. Where a browser has none, the link is copied. */
export async function share(content: ShareOptions) {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share(content);
  } catch (error) {
    if (isClosed(error as Error)) return;
    if (isTooLate(error as Error)) return askForTap();
    if ((error as { code?: unknown }).code !== 'UNAVAILABLE') throw error;
    await copyLink(content.url ?? '');
  }
}

async function copyLink(url: string) {
  try {
    await navigator.clipboard.writeText(url);
  } catch (cause) {
    if (isTooLate(cause as Error)) return askForTap();
    throw Object.assign(new Error('Nothing to share with', { cause }), {
      code: 'auth/operation-not-supported-in-this-environment',
    });
  }
  messageRef.current?.showMessage(i18n.t('urlCopied'), 'success');
}
