/*
 * Builds an outlined text field from MUI's smaller parts: label, input and helper text inside a
 * FormControl. The props are first merged with the theme's defaults, then divided between the
 * input and the root. One id ties the label and the helper text to the input.
 */
import FormControl from '@mui/material/FormControl';
import FormHelperText from '@mui/material/FormHelperText';
import InputLabel from '@mui/material/InputLabel';
import OutlinedInput from '@mui/material/OutlinedInput';
import { styled, useThemeProps } from '@mui/material/styles';
import type { OutlinedTextFieldProps } from '@mui/material/TextField';
import { type ComponentProps, useId } from 'react';

export interface OutlinedFieldProps
  extends Omit<OutlinedTextFieldProps, 'variant' | 'select' | 'slots' | 'slotProps' | 'classes' | 'children'> {
  /**
   * Spread last onto OutlinedInput, so these win over the field's own props, handlers and id
   * included.
   */
  inputSettings?: Partial<ComponentProps<typeof OutlinedInput>>;
  /**
   * Goes to the native input element, not to MUI's wrapper around it.
   */
  htmlInput?: ComponentProps<'input'>;
}

/**
 * With this name and slot, the theme's style overrides for MuiTextField apply here too.
 */
const Root = styled(FormControl, { name: 'MuiTextField', slot: 'Root' })({});

/**
 * MUI's text field, reduced to the outlined variant: the original brings lists, menus and dialogs into the bundle of every form.
 */
export function OutlinedField(given: OutlinedFieldProps) {
  // Adds the theme's default props for MuiTextField wherever the caller gave none.
  const props = useThemeProps({ props: given, name: 'MuiTextField' });
  const { id: ownId, label, helperText, inputSettings, htmlInput, ...others } = props;
  const { autoComplete, autoFocus, defaultValue, inputRef, maxRows, minRows, multiline, name, ...more } = others;
  // What remains in `root`, such as `disabled`, `error` or `required`, reaches the input through
  // FormControl's context.
  const { onBlur, onChange, onFocus, placeholder, rows, type, value, ...root } = more;
  const text = { autoComplete, defaultValue, name, placeholder, type, value };
  // `fullWidth` is only read, not taken out of `root`, so both the root and the input get it.
  const size = { fullWidth: root.fullWidth, maxRows, minRows, multiline, rows };
  const generatedId = useId();
  const id = ownId ?? generatedId;
  // Left undefined without a helper text, so that `aria-describedby` doesn't point to a missing
  // element.
  const helperId = helperText ? `${id}-helper-text` : undefined;

  return (
    <Root {...root} variant="outlined">
      {label && <InputLabel htmlFor={id}>{label}</InputLabel>}
      <OutlinedInput
        {...text}
        {...size}
        id={id}
        label={label}
        aria-describedby={helperId}
        autoFocus={autoFocus}
        inputProps={htmlInput}
        inputRef={inputRef}
        onBlur={onBlur}
        onChange={onChange}
        onFocus={onFocus}
        {...inputSettings}
      />
      {helperText && <FormHelperText id={helperId}>{helperText}</FormHelperText>}
    </Root>
  );
}
