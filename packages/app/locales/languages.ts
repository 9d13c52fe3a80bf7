/**
 * The application's languages, in the order of the language setting. For a new one, the types and the build report what is
 * missing, except for dates: these need a line in `core/language/dateLocale.ts` and in `PickerLocalization.tsx` of `ui`.
 */
export const languages = {
  en: { locale: 'en-US', label: 'enUSLabel' },
  ja: { locale: 'ja-JP', label: 'jaJPLabel' },
} as const;

export type Language = keyof typeof languages;

export const toLocaleCode = (language: Language) => languages[language].locale;
