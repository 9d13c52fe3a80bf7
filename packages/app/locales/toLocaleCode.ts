/** The locale of a language; Japanese for whatever isn't English. */
export function toLocaleCode(language?: string | null): 'en-US' | 'ja-JP' {
  return language === 'en' || language === 'en-US' ? 'en-US' : 'ja-JP';
}
