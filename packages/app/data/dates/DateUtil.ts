import dayjs, { type ConfigType, type ManipulateType } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(customParseFormat);
dayjs.extend(duration);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

const fullDate = 'YYYY/MM/DD HH:mm';

/** An empty or missing date stays as it is. */
type Missing = '' | 0 | null | undefined;

function formatDate(date: Exclude<ConfigType, Missing>, pattern?: string): string;
function formatDate<Date extends ConfigType>(date: Date, pattern?: string): string | Extract<Date, Missing>;
function formatDate(date: ConfigType, pattern = 'YYYY/MM/DD') {
  return date ? dayjs(date).format(pattern) : date;
}

/** Dates in the words and forms of the current language, which `setDateLocale` chooses. */
export const DateUtil = {
  /** "3 minutes ago" */
  formatRelative: (date: ConfigType) => dayjs(date).fromNow(),
  /** "2024/05/01 18:30" */
  format: (date: ConfigType) => formatDate(date, fullDate),
  formatDate,
  /** As text; to compare times, take `nowUnixMilliseconds`. */
  now: () => dayjs().format(fullDate),
  nowUnixMilliseconds: () => Date.now(),
  toDate: (text: string) => dayjs(text, fullDate).toDate(),
  durationDate: (start: ConfigType, end: ConfigType) => dayjs.duration(dayjs(end).diff(start)),
  /** How long ago the date was, in the given unit; whole units unless `fractional`. */
  diff: (date: ConfigType, unit: ManipulateType, fractional = false) => (date ? dayjs().diff(date, unit, fractional) : date),
};
