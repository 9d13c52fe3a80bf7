/*
 * Wraps the text field in a rounded look with a search icon in front. The translated placeholder
 * doubles as the accessible name, since no title is drawn. An error only sets the field's error
 * state; its message isn't shown here.
 */
import InputAdornment from '@mui/material/InputAdornment';
import type { Ref } from 'react';
import { Search } from '../icons/Search';
import { TextField, type TextFieldProps } from '../inputs/TextField';
import type { TitleProps } from './FieldTitle';
import type { FieldError, Translate } from './fieldTypes';

interface SearchInputFieldProps extends Omit<TextFieldProps, 'error' | 'ref'> {
  error?: FieldError;
  /** Search fields have no title line; taken so that every field can be given the same settings. */
  titleProps?: TitleProps;
  textFieldProps?: TextFieldProps;
  t: Translate;
  ref?: Ref<HTMLInputElement>;
}

/** A rounded search field, alone in a form that searches on Enter. */
export function SearchInputField({ error, titleProps: _, textFieldProps = {}, t, ref, ...rest }: SearchInputFieldProps) {
  const placeholder = t(`${rest.name}Placeholder`);
  // These three are merged one by one, because spreading `textFieldProps` whole would let its
  // nested objects replace the icon, the label and the rounded style.
  const { InputProps, inputProps, sx = [], ...others } = textFieldProps;

  return (
    <TextField
      inputRef={ref}
      {...rest}
      placeholder={placeholder}
      error={Boolean(error)}
      fullWidth
      {...others}
      InputProps={{
        startAdornment: (
          <InputAdornment position="start">
            <Search fontSize="small" sx={{ color: 'grey.700' }} />
          </InputAdornment>
        ),
        ...InputProps,
        sx: [pill, InputProps?.sx ?? []].flat(),
      }}
      inputProps={{ 'aria-label': placeholder, enterKeyHint: 'search', ...rest.inputProps, ...inputProps }}
      sx={[{ m: 0, py: 2 }, sx].flat()}
    />
  );
}

/**
 * The outline is hidden only while the field is neither focused nor in error, so both states stay
 * visible.
 */
const pill = {
  borderRadius: '22px',
  bgcolor: 'grey.50',
  '& .MuiOutlinedInput-input': { px: '8px', py: '10px' },
  '&:not(.Mui-focused, .Mui-error) .MuiOutlinedInput-notchedOutline': { border: 'none' },
} as const;
