export interface LiveStartOptions {
  /** Posts a tweet through the artist's account when the stream starts. */
  withTwitter: boolean;
  /** For members only. */
  isPremium: boolean;
}
