/**
 * What the application speaks, in the order of the language setting. The types and the build name what a further language
 * lacks, except for its dates: these need a line in `core/language/dateLocale.ts` and in the kit's `PickerLocalization.tsx`.
 */
export const languages = {
  en: { locale: 'en-US', label: 'enUSLabel' },
  ja: { locale: 'ja-JP', label: 'jaJPLabel' },
} as const;

export type Language = keyof typeof languages;

export const toLocaleCode = (language: Language) => languages[language].locale;
