/** Style for the application's own short sentences: lines of like length that end between words. Not for what people wrote. */
export const fewLines = { textWrap: 'balance', wordBreak: 'auto-phrase' } as const;
