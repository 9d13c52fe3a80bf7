// Written by hand: in the libraries for masked fields, the digits behind a deleted one move up.

/** One position in a mask: a literal character, or a pattern for what may be typed there. */
export type MaskSlot = string | RegExp;

/** A blank as wide as a digit, so that the digits behind an empty place stay where they are. */
export const emptySlot = '\u2000';

const digit = /^\d$/;
const wordCharacter = /^\w$/;
const separator = /^[^\p{L}\p{N}]$/u;

/** "0" takes a digit, "a" a letter, digit or underscore; everything else is literal. */
export function parseMask(mask: string): MaskSlot[] {
  return [...mask].map((character) => (character === '0' ? digit : character === 'a' ? wordCharacter : character));
}

/**
 * What a masked field shows after an edit, and where its caret goes.
 * Every character keeps its place: a deleted one leaves an empty place, a typed one replaces what stood there.
 *
 * @param previous what the field showed before the edit
 * @param next what the browser made of it
 * @param caret where the browser left the caret
 */
export function applyMask(previous: string, next: string, caret: number, slots: MaskSlot[], empty = emptySlot) {
  const edit = findEdit(previous, next, caret);
  const characters = slots.map((slot, index) => {
    const kept = index < edit.start || index >= edit.end ? previous[index] : undefined;
    return isFixed(slot) || kept === empty ? undefined : kept;
  });

  // A tap behind the typed text puts the caret at its end.
  const start = Math.min(edit.start, characters.findLastIndex(Boolean) + 1);
  const end = edit.inserted ? insert(edit.inserted, start, characters, slots, empty) : start;
  if (!characters.some(Boolean)) return { text: '', caret: 0 };

  return { text: slots.map((slot, index) => (isFixed(slot) ? slot : (characters[index] ?? empty))).join(''), caret: end };
}

/** A whole text, such as a stored value, in the shape of the mask. */
export function maskText(text: string, slots: MaskSlot[], empty = emptySlot) {
  return applyMask('', text, text.length, slots, empty).text;
}

function isFixed(slot: MaskSlot | undefined): slot is string {
  return typeof slot === 'string';
}

/** Finds what an edit has changed. Browsers leave the caret behind what they inserted, so the text after it was there before. */
function findEdit(previous: string, next: string, caret: number) {
  const rest = next.slice(caret);
  // Autofill replaces the whole text and puts the caret anywhere.
  if (!previous.endsWith(rest)) return { start: 0, end: previous.length, inserted: next };

  const end = previous.length - rest.length;
  let start = 0;
  while (start < Math.min(end, caret) && previous[start] === next[start]) start += 1;
  return { start, end, inserted: next.slice(start, caret) };
}

/** Fills the typed characters into the slots, and returns where the next one would go. */
function insert(text: string, start: number, characters: (string | undefined)[], slots: MaskSlot[], empty: string) {
  // Groups end at a separator such as "/" but not at a space: people group card numbers in different ways.
  const hasSeparators = slots.some((slot) => isFixed(slot) && slot !== ' ' && separator.test(slot));
  const findSlot = (from: number) => slots.findIndex((slot, index) => index >= from && !isFixed(slot));
  let position = start;

  for (const typed of text) {
    const slotIndex = findSlot(position);
    const slot = slots[slotIndex];
    // Japanese keyboards write wide digits.
    const character = typed === empty ? empty : typed.normalize('NFKC');

    if (character === empty) {
      position = slotIndex < 0 ? position : slotIndex + 1;
    } else if (slot instanceof RegExp && slot.test(character)) {
      characters[slotIndex] = character;
      position = slotIndex + 1;
    } else if (hasSeparators && separator.test(character)) {
      // The mask has written this separator already.
      if (position === 0 || isFixed(slots[position - 1])) continue;
      const fixed = slots.findIndex((end, index) => index >= position && isFixed(end));
      const groupEnd = fixed < 0 ? slots.length : fixed;
      if (position === groupEnd - 1) padGroup(position, characters, slots);
      position = fixed < 0 ? groupEnd : groupEnd + 1;
      if (fixed < 0) break;
    } else if (slotIndex < 0) {
      // Browsers fill in "12/2027" where "12/27" is asked.
      const last = slots.at(-1);
      if (text.length === 1 || !hasSeparators || !(last instanceof RegExp && last.test(character))) break;
      characters.push(character);
      characters.splice(slots.findLastIndex(isFixed) + 1, 1);
    }
  }

  const next = findSlot(position);
  return next < 0 ? position : next;
}

/** "4/" in a month of two digits means "04/". */
function padGroup(last: number, characters: (string | undefined)[], slots: MaskSlot[]) {
  const slot = slots[last - 1];
  const isPair = slot instanceof RegExp && slot.test('0') && (last === 1 || isFixed(slots[last - 2]));
  if (isPair && characters[last - 1] && !characters[last]) [characters[last - 1], characters[last]] = ['0', characters[last - 1]];
}
