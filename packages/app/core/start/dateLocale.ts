import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { setCacheLanguage } from '~/data/cache/language';

/** For every date that the application writes; "en" and "ja" are there. */
export function setDateLocale(locale: string) {
  dayjs.locale(locale);
  setCacheLanguage(locale);
}
