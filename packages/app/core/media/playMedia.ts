/** Plays without awaiting `play()`, which never settles without a licence. If the browser blocks it, the fan can tap again. */
export function playMedia(media: HTMLMediaElement | null | undefined) {
  media?.play().catch(() => undefined);
}
