/** Parses a text that may be an address; null when it isn't one. */
export function parseUrl(text: string, base?: string): URL | null {
  // The Safari of older phones has neither `URL.canParse` nor `URL.parse`.
  try {
    return new URL(text, base);
  } catch {
    return null;
  }
}
