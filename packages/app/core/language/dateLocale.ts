import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import type { Language } from '~/locales/languages';

/** For every date that the application writes. English comes with the library. */
export const setDateLocale = (language: Language) => void dayjs.locale(language);
