export interface LiveStartOptions {
  /** Posts a tweet through the artist's account when the stream starts. */
  withTwitter: boolean;
  /** For members only. */
  isPremium: boolean;
}

const key = 'liveStartOptions';

/** Linking Twitter leaves the page; what was chosen is there again afterwards. */
export function keepOptions(options: LiveStartOptions) {
  try {
    sessionStorage.setItem(key, JSON.stringify(options));
  } catch {
    // The artist chooses again.
  }
}

export function takeKeptOptions(): LiveStartOptions {
  const nothing = { withTwitter: false, isPremium: false };
  try {
    const kept = sessionStorage.getItem(key);
    sessionStorage.removeItem(key);
    return { ...nothing, ...JSON.parse(kept ?? '{}') };
  } catch {
    return nothing;
  }
}
