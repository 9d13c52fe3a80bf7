/**
 * Turns a name into a picture without storing anything: its letters are hashed into one number,
 * which picks the colours and, shifted by different amounts, each coordinate.
 */
const skies = [
  ['#f6b6a8', '#5b6ea6'],
  ['#ffd9a0', '#b0607a'],
  ['#bfe3d0', '#3f7d8c'],
  ['#d9c8f0', '#6b5aa5'],
  ['#cfe0f5', '#4a6fa5'],
  ['#f5d0dd', '#8a5a83'],
  ['#e9e3b4', '#6f8f5f'],
];

/** An SVG avatar for a demo person: hills under an evening sky, always the same for a name. */
export function drawPortrait(name: string) {
  let seed = 7;
  // `>>> 0` keeps the seed an unsigned 32-bit number, so the index below can't be negative. "a"
  // gives 7 * 31 + 97 = 314, and 314 % 7 = 6, the last pair.
  for (const letter of name) seed = (seed * 31 + letter.charCodeAt(0)) >>> 0;
  const [sky, ground] = skies[seed % skies.length] ?? ['#ccc', '#666'];
  // `to` is excluded.
  const at = (from: number, to: number, step: number) => from + ((seed >>> step) % (to - from));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="384" height="384">
<rect width="96" height="96" fill="${sky}"/>
<circle cx="${at(22, 74, 3)}" cy="${at(22, 44, 5)}" r="${at(9, 16, 7)}" fill="#fff" opacity=".85"/>
<path d="M0 ${at(52, 66, 9)}Q${at(18, 34, 11)} ${at(38, 54, 13)} 52 ${at(58, 68, 15)}T96 ${at(50, 62, 17)}V96H0Z" fill="${ground}" opacity=".6"/>
<path d="M0 ${at(70, 80, 10)}Q${at(30, 66, 12)} ${at(56, 72, 14)} 96 ${at(70, 82, 16)}V96H0Z" fill="${ground}"/>
</svg>`;
}
