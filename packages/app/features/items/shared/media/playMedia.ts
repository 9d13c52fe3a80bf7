/** Starts without waiting: a refused licence never settles, and who is refused for want of a tap can tap again. */
export function playMedia(media: HTMLMediaElement | null | undefined) {
  media?.play().catch(() => undefined);
}
