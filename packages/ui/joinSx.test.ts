/*
 * Checks how joinSx settles clashes between layered styles, one table row per rule, with functions
 * resolved against the app's theme.
 */
import { expect, test } from 'vitest';
import { joinSx } from './joinSx';
import { getAppTheme } from './themes/createAppTheme';

const row = { minHeight: { xs: 48, md: 56 }, px: { xs: 6, md: 7 }, '& svg': { color: 'white' } };

test.each([
  ['a plain value replaces one per width', [row, { minHeight: 52 }], { minHeight: 52 }],
  ['a shorthand replaces both sides', [row, { p: 0 }], { paddingLeft: 0, paddingRight: 0, paddingTop: 0 }],
  ['one side leaves the other', [row, { pl: 1 }], { paddingLeft: 1, paddingRight: { xs: 6, md: 7 } }],
  ['several sizes in one text', [row, { p: '4px 8px' }], { p: '4px 8px', paddingLeft: undefined }],
  ['a selector’s rules aren’t mixed', [row, { '& svg': { width: 8 } }], { '& svg': { width: 8 } }],
  ['what isn’t given changes nothing', [row, false, undefined, { minHeight: undefined }], { minHeight: row.minHeight }],
  ['lists and functions', [row, [{ m: 1 }, ({ palette }) => ({ color: palette.white })]], { marginTop: 1, color: '#FFFFFF' }],
] satisfies [string, Parameters<typeof joinSx>, object][])('%s', (_, styles, expected) => {
  const style = joinSx(...styles)(getAppTheme());
  // Laying the expected properties over the result must change nothing, so properties that aren't
  // listed may be there as well. toEqual treats undefined as absent, which is how the "4px 8px"
  // case demands that paddingLeft is gone.
  expect({ ...style, ...expected }).toEqual(style);
});
