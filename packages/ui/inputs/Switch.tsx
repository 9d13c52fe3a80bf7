/*
 * Restyles MUI's switch and moves its accessible name and description to the input element. Props
 * for the input come together in one slot: the caller's own, the ref, the key handler and the ARIA
 * attributes. Everything else goes to the MUI switch as it is.
 */
import MuiSwitch, { type SwitchProps as MuiSwitchProps } from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { mergeSlotProps } from '@mui/material/utils';
import type { Ref } from 'react';
import { toggleOnEnter } from './toggleOnEnter';

export interface SwitchProps extends MuiSwitchProps {
  inputRef?: Ref<HTMLInputElement>;
}

export function Switch({ inputRef, slotProps, ...props }: SwitchProps) {
  // Taken out of the props so that the spread below doesn't put them on the wrapper as well.
  const { 'aria-label': label, 'aria-labelledby': labelledBy, 'aria-describedby': describedBy, ...rest } = props;
  // MUI puts these on the wrapper, where screen readers don't find them.
  const ariaProps = { 'aria-label': label, 'aria-labelledby': labelledBy, 'aria-describedby': describedBy };

  // The other slots of the caller are kept. For the input, the caller's entries win over the ARIA
  // values given here.
  return (
    <StyledSwitch
      disableRipple
      {...rest}
      slotProps={{
        ...slotProps,
        input: mergeSlotProps(slotProps?.input, { ref: inputRef, onKeyDown: toggleOnEnter, ...ariaProps }),
      }}
    />
  );
}

/**
 * The measures depend on each other: 4 padding + 16 thumb + 4 padding fill the height of 24.
 * Checked, the thumb moves from 4 to 4 + 24 = 28 and ends at 44, which leaves 4 of the width of
 * 48.
 */
const StyledSwitch = styled(MuiSwitch)(({ theme }) => ({
  width: 48,
  height: 24,
  padding: 0,
  margin: theme.spacing(1),
  overflow: 'visible',
  '& .MuiSwitch-switchBase': {
    padding: 4,
    '&.Mui-checked': {
      transform: 'translateX(24px)',
      color: theme.palette.grey[100],
      '& .MuiSwitch-thumb': { backgroundColor: theme.palette.common.white },
      '& + .MuiSwitch-track': { backgroundColor: theme.palette.secondary.main, border: 0, opacity: 1 },
    },
    '&.Mui-disabled + .MuiSwitch-track': { backgroundColor: theme.palette.grey[100], opacity: 0.5 },
    '&.Mui-checked.Mui-disabled + .MuiSwitch-track': { backgroundColor: theme.palette.secondary.main, opacity: 0.5 },
    '&.Mui-focusVisible .MuiSwitch-thumb': {
      color: theme.palette.secondary.main,
      border: `6px solid ${theme.palette.common.white}`,
    },
  },
  '& .MuiSwitch-thumb': { boxSizing: 'border-box', width: 16, height: 16 },
  '& .MuiSwitch-track': {
    borderRadius: 13,
    backgroundColor: theme.palette.grey[100],
    opacity: 1,
    transition: theme.transitions.create(['background-color', 'border-color']),
  },
}));
