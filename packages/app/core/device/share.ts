import type { ShareOptions } from '@capacitor/share';

/** Closing the sheet is no failure. */
const closed = ['Share canceled', 'Abort due to cancellation of share.'];

/** Opens the phone's share sheet; `{ title, text, url, dialogTitle }`. */
export async function share(content: ShareOptions) {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share(content);
  } catch (error) {
    if (!closed.includes((error as Partial<Error> | null)?.message ?? '')) throw error;
  }
}
