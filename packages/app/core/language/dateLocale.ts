import dayjs from 'dayjs';
import 'dayjs/locale/ja';

/** For every date that the application writes; "en" and "ja" are there. */
export const setDateLocale = (locale: string) => void dayjs.locale(locale);
