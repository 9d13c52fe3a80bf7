import dayjs, { type Dayjs } from 'dayjs';
import type { MaskSlot } from './mask';

const digit = /^\d$/;
const letter = /^\p{L}$/u;

/**
 * The hours that "am" or "pm" adds. Both languages are read, since the text may have been written before the language was
 * changed.
 */
const halves = new Map([
  ['am', 0],
  ['午前', 0],
  ['pm', 12],
  ['午後', 12],
]);

/** The slots of a picker's mask, where "_" is what the user types: letters for am or pm, else digits. */
export function parseDateMask(mask: string, format: string): MaskSlot[] {
  const tokens = format.match(/[A-Za-z]+/g) ?? [];
  let group = -1;
  return [...mask].map((character, index) => {
    if (character !== '_') return character;
    if (mask[index - 1] !== '_') group += 1;
    return tokens[group]?.toLowerCase() === 'a' ? letter : digit;
  });
}

/** Parses a date in this format. Null while the text isn't a whole date, or one that doesn't exist. */
export function readDate(text: string, format: string): Dayjs | null {
  const tokens = format.match(/[A-Za-z]+/g) ?? [];
  const words = text.match(/\d+|\p{L}+/gu) ?? [];
  const isWhole = tokens.every((token, index) => /^a$/i.test(token) || words[index]?.length === token.length);
  if (!isWhole || words.length !== tokens.length) return null;

  const parts = Object.fromEntries(tokens.map((token, index) => [token, words[index]]));
  const [year, month, day] = [Number(parts.YYYY), Number(parts.MM), Number(parts.DD)];
  const [hour, minute] = [readHour(parts), Number(parts.mm ?? 0)];

  const date = dayjs(new Date(year, month - 1, day, hour, minute));
  // The 31st of April would become the 1st of May.
  const isReal = date.month() === month - 1 && date.date() === day && minute < 60;
  return isReal ? date : null;
}

/** Reads the hour, since Day.js writes "03:05 午後" but reads it as five past three in the morning. */
function readHour({ HH = '0', hh, a, A = a }: Record<string, string | undefined>) {
  if (hh === undefined) return Number(HH);
  const half = halves.get(A?.toLowerCase() ?? '') ?? NaN;
  // Both "12:30 pm" and "00:30 pm" are half past noon.
  return Number(hh) <= 12 ? (Number(hh) % 12) + half : NaN;
}
