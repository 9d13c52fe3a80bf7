/*
 * Draws one chip per tag and marks the one whose value equals the given one. It holds no state: a
 * click just reports the tag's value, and the highlight moves once the caller passes that value
 * back in.
 */
import Box from '@mui/material/Box';
import Chip from '@mui/material/Chip';
import Typography from '@mui/material/Typography';
import { horizontalScroll } from '../themes/horizontalScroll';

type ScrollTagProps<Value> = {
  /**
   * Labels must differ, since they serve as React keys.
   */
  tags: readonly { label: string; value: Value }[];
  value?: Value | null;
  onClick: (value: Value) => void;
};

/**
 * Applied at rest, on hover and on keyboard focus alike, so that the chip's own hover and focus
 * colours don't show.
 */
const tagColors = {
  selected: { bgcolor: 'primary.main', color: '#ffffff', borderColor: 'primary.main' },
  other: { bgcolor: 'transparent', color: 'text.hint', borderColor: 'grey.100' },
};

/** A strip of tags, one of them chosen; it scrolls sideways where it is too narrow. */
export function ScrollTag<Value extends string | number | null | undefined>({ tags, value, onClick }: ScrollTagProps<Value>) {
  return (
    <Box sx={{ py: 2, ...horizontalScroll }}>
      <Box sx={{ display: 'flex', gap: 2, width: 'max-content' }}>
        {tags.map((tag) => {
          // Compared strictly, so 100 doesn't select a tag of "100". If value is left out, no tag
          // is selected unless one has undefined as its own value.
          const selected = tag.value === value;
          const colors = selected ? tagColors.selected : tagColors.other;
          return (
            <Chip
              key={tag.label}
              clickable
              aria-pressed={selected}
              variant={selected ? 'filled' : 'outlined'}
              color={selected ? 'primary' : 'default'}
              onClick={() => onClick(tag.value)}
              label={
                <Typography component="span" variant="subtitle1" color="inherit" noWrap>
                  {tag.label}
                </Typography>
              }
              sx={{
                height: 28,
                borderRadius: 4,
                border: '1px solid',
                '&, &:hover, &.Mui-focusVisible': colors,
                // Outside the tag, the strip would cut it off.
                '&.Mui-focusVisible': { outlineOffset: '-3px' },
              }}
            />
          );
        })}
      </Box>
    </Box>
  );
}
