/**
 * Style for the application's own short sentences: lines of similar length that end between words. Not for texts that users
 * wrote.
 */
export const fewLines = { textWrap: 'balance', wordBreak: 'auto-phrase' } as const;
