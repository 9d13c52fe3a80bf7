/** Doesn't wait: without a licence the promise never settles. If the browser wants a tap first, the fan can tap again. */
export function playMedia(media: HTMLMediaElement | null | undefined) {
  media?.play().catch(() => undefined);
}
