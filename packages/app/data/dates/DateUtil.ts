import dayjs, { type ConfigType, type ManipulateType } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

const fullDate = 'YYYY/MM/DD HH:mm';

/** An empty or missing date stays as it is. */
type Formatted<Given, Result = string> = Given extends '' | null | undefined ? Given : Result;

function formatDate<Given extends ConfigType>(date: Given, pattern = 'YYYY/MM/DD') {
  return (date ? dayjs(date).format(pattern) : date) as Formatted<Given>;
}

const withHourZero = <Text extends string | null | undefined>(text: Text) => (text ? text.replace('12:', '00:') : text) as Text;

/** Formats dates in the current language, which `setDateLocale` sets. */
export const DateUtil = {
  /** "in 3 minutes", "3 minutes ago" */
  formatRelative: (date: ConfigType) => dayjs(date).fromNow(),
  /** "3 minutes ago", of what has happened: it is past even where the device's clock is behind. */
  formatAge: (time: number) => dayjs(Math.min(time, Date.now())).fromNow(),
  /** "2024/05/01 18:30" */
  format: <Given extends ConfigType>(date: Given) => formatDate(date, fullDate),
  formatDate,
  /** "May 1, 2024PM06:30". Noon and midnight are hour 00 of their half of the day. */
  formatMoment: <Given extends ConfigType>(date: Given) => withHourZero(formatDate(date, 'LLAhh:mm')),
  /** The same moment as the date-time pickers write it: "2024/05/01 06:30 pm". */
  formatPicked: <Given extends ConfigType>(date: Given) => withHourZero(formatDate(date, 'YYYY/MM/DD hh:mm a')),
  /** As text; to compare times, take `nowUnixMilliseconds`. */
  now: () => dayjs().format(fullDate),
  nowUnixMilliseconds: () => Date.now(),
  /** Reads what `format` writes. */
  toDate: (text: string) => dayjs(text).toDate(),
  /** From start to end, in milliseconds. */
  durationDate: (start: ConfigType, end: ConfigType) => dayjs(end).diff(dayjs(start)),
  /** How long ago the date was, in whole units unless `fractional`. */
  diff: <Given extends ConfigType>(date: Given, unit: ManipulateType, fractional = false) =>
    (date ? dayjs().diff(date, unit, fractional) : date) as Formatted<Given, number>,
};

const nineHours = 9 * 60 * 60 * 1000;

/** "2024/05/31": the day in Japan, in whatever time zone the device is. The server's days and months end at midnight there. */
export const dayInJapan = (time: number) => new Date(time + nineHours).toISOString().slice(0, 10).replaceAll('-', '/');

/** Reads the text of the date-time pickers: "2024/05/01 06:30 午後" is half past six in the evening. */
export function parseJapaneseDateTime(text: string | null | undefined) {
  if (!text) return null;
  const half = /午後|pm|PM/.test(text) ? 12 : 0;
  const [time] = /^\d+\/\d+\/\d+ \d+:\d+/.exec(text) ?? [text];
  // Noon and midnight are hour 0 of their half of the day. Twelve hours after the morning's time would be another hour on days
  // on which clocks change.
  return dayjs(time.replace(/\d+(?=:)/, (hour) => String((hour === '12' ? 0 : Number(hour)) + half))).toDate();
}
