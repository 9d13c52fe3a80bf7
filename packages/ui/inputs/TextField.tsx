import type { InputBaseComponentProps } from '@mui/material/InputBase';
import type { OutlinedInputProps } from '@mui/material/OutlinedInput';
import MuiTextField, { type OutlinedTextFieldProps } from '@mui/material/TextField';
import { mergeSlotProps } from '@mui/material/utils';
import type { ComponentProps } from 'react';
import { joinSx } from '../joinSx';

export interface TextFieldProps extends Omit<OutlinedTextFieldProps, 'variant'> {
  variant?: 'outlined';
  /** Settings of the frame around the input: adornments and the like. */
  InputProps?: Partial<OutlinedInputProps>;
  /** Attributes of the input element. */
  inputProps?: ComponentProps<'input'>;
}

export function TextField({ InputProps, inputProps, slotProps, sx, ...rest }: TextFieldProps) {
  return (
    <MuiTextField
      {...rest}
      slotProps={{
        ...slotProps,
        input: InputProps ? mergeSlotProps(InputProps, slotProps?.input ?? {}) : slotProps?.input,
        htmlInput: inputProps ? mergeSlotProps(inputProps as InputBaseComponentProps, slotProps?.htmlInput ?? {}) : slotProps?.htmlInput,
      }}
      sx={joinSx({ bgcolor: 'grey.50', color: 'grey.300', minHeight: 'auto', borderRadius: 1, mt: 2, mb: 5 }, sx)}
    />
  );
}
