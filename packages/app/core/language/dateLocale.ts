import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import type { Language } from '~/locales/languages';

/** Sets the language of all dates that the application writes. English comes with Day.js. */
export const setDateLocale = (language: Language) => void dayjs.locale(language);
