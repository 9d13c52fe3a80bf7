/** Style for the application's own sentences: in Japanese, lines end between words. Not for texts that users wrote. */
export const wholeWords = { wordBreak: 'auto-phrase' } as const;

/** The same for short ones, in lines of similar length. */
export const balancedText = { ...wholeWords, textWrap: 'balance' } as const;
