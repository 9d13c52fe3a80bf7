/*
 * Renders a row of chips that acts as a single choice. The chosen position lives in local state
 * and sets each chip's colour and `aria-pressed`; a click reports the chip's value to the caller
 * and then moves the choice.
 */
import Chip from '@mui/material/Chip';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { type ReactNode, useState } from 'react';

interface ChoiceChipProps<Value> {
  listItems: { value: Value; label: ReactNode }[];
  onClick?: (value: Value) => void;
  disabled?: boolean;
  /** Accepted, but without effect. */
  repeat?: boolean;
}

/** Chips of which one is chosen, the first one to begin with. It keeps the choice itself. */
export function ChoiceChip<Value>({ listItems, onClick, disabled = false }: ChoiceChipProps<Value>) {
  // Holds a position, not a value: if `listItems` is reordered, the choice stays at the same
  // place. The caller isn't told of the initial choice of 0.
  const [selected, select] = useState(0);

  return (
    <Stack direction="row" useFlexGap spacing={3} sx={{ flexWrap: 'wrap' }}>
      {listItems.map(({ value, label }, index) => (
        <Chip
          key={index}
          aria-pressed={index === selected}
          color={index === selected ? 'secondary' : 'default'}
          disabled={disabled}
          label={
            <Typography variant="subtitle1" component="span" color={index === selected ? 'inherit' : 'textSecondary'}>
              {label}
            </Typography>
          }
          onClick={() => {
            // Runs on each click, so clicking the chosen chip again reports its value again.
            onClick?.(value);
            select(index);
          }}
        />
      ))}
    </Stack>
  );
}
