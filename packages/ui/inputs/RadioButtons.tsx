/*
 * Renders a radio group from a list, with an optional error below it. The caller holds the choice:
 * `value` selects the radio and `onChange` passes on the new one. Item values become text for MUI,
 * so a numeric item 3 is selected by '3' and reported as '3'.
 */
import FormControl from '@mui/material/FormControl';
import FormControlLabel from '@mui/material/FormControlLabel';
import FormHelperText from '@mui/material/FormHelperText';
import Radio from '@mui/material/Radio';
import RadioGroup, { type RadioGroupProps } from '@mui/material/RadioGroup';
import type { ReactNode } from 'react';
import { toggleOnEnter } from './toggleOnEnter';

export interface RadioButtonsProps extends Omit<RadioGroupProps, 'onChange' | 'value'> {
  /**
   * Values also serve as React keys, so they must differ as text: 3 and '3' would clash.
   */
  listItems: { value: string | number; label: ReactNode; disabled?: boolean }[];
  value?: string;
  onChange?: (value: string) => void;
  /** Stands below the group. */
  error?: ReactNode;
}

/**
 * The default for `value` keeps the group controlled; with undefined, MUI would hold the choice
 * itself. A truthy `error` both shows the text and puts the whole FormControl in its error state.
 */
export function RadioButtons({ listItems, value = '', onChange, error, ...group }: RadioButtonsProps) {
  return (
    <FormControl error={Boolean(error)}>
      <RadioGroup {...group} value={value} onChange={(_, chosen) => onChange?.(chosen)}>
        {listItems.map((item) => (
          <FormControlLabel
            key={item.value}
            value={String(item.value)}
            disabled={item.disabled}
            control={<Radio slotProps={{ input: { onKeyDown: toggleOnEnter } }} />}
            label={item.label}
            slotProps={{ typography: { variant: 'body1' } }}
          />
        ))}
      </RadioGroup>
      {error && <FormHelperText>{error}</FormHelperText>}
    </FormControl>
  );
}
