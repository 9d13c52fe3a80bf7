/** An address that may be anything, taken apart; null for what is none. */
export function parseAddress(text: string, base?: string): URL | null {
  // `URL.canParse` and `URL.parse` came to Safari later than the phones that fans have.
  try {
    return new URL(text, base);
  } catch {
    return null;
  }
}
