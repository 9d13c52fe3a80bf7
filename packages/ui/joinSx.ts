import type { SxProps, Theme } from '@mui/material/styles';
import type { SystemStyleObject } from '@mui/system';

type Sx = SxProps<Theme>;

const ends: Record<string, string[]> = {
  t: ['Top'],
  r: ['Right'],
  b: ['Bottom'],
  l: ['Left'],
  x: ['Left', 'Right'],
  y: ['Top', 'Bottom'],
  '': ['Top', 'Right', 'Bottom', 'Left'],
};

/** The sides that "px" stands for: a later "pl" replaces only the left one. */
function sidesOf(key: string) {
  const [, property, direction] = /^(p|m|padding|margin)([trblxy]?)$/.exec(key) ?? [];
  return property && ends[direction].map((end) => (property.startsWith('p') ? 'padding' : 'margin') + end);
}

/**
 * Lays styles over one another. A later entry replaces the earlier one of its name as a whole: a plain height takes the
 * place of one per screen width, and rules for the same selector aren't mixed.
 */
export function joinSx(...styles: (Sx | false | undefined)[]) {
  return (theme: Theme) => {
    const joined: Record<string, unknown> = {};
    for (const part of styles.flat()) {
      for (const [key, value] of Object.entries((typeof part === 'function' ? part(theme) : part) || {})) {
        if (value === undefined) continue;
        const sides = sidesOf(key) || [key];
        // Added again at the end, to win over related properties as well: "border" over "borderColor".
        for (const side of sides) delete joined[side];
        const isForEach = typeof value !== 'string' || !value.includes(' ');
        for (const name of isForEach ? sides : [key]) joined[name] = value;
      }
    }
    return joined as SystemStyleObject<Theme>;
  };
}
