/*
 * Wraps OutlinedField in a rounded look with a search icon at its start. The caller's inputProps
 * are spread last, so they can replace the label and the Enter key hint. The caller's styles
 * follow the built-in ones and win where both set the same property.
 */
import InputAdornment from '@mui/material/InputAdornment';
import { Search as SearchIcon } from '../icons/Search';
import { OutlinedField } from './OutlinedField';
import type { TextFieldProps } from './TextField';

/**
 * InputProps is left out because the icon takes up the frame settings.
 */
type SearchProps = Omit<TextFieldProps, 'InputProps'>;

/** A rounded search field. It is named by its placeholder. */
export function Search({ inputProps, sx = [], ...rest }: SearchProps) {
  return (
    <OutlinedField
      {...rest}
      inputSettings={{
        startAdornment: (
          <InputAdornment position="start">
            <SearchIcon sx={{ fontSize: 16 }} />
          </InputAdornment>
        ),
      }}
      htmlInput={{ 'aria-label': rest.placeholder, enterKeyHint: 'search', ...inputProps }}
      sx={[
        {
          bgcolor: 'grey.50',
          color: 'grey.300',
          border: 'none',
          borderRadius: 22,
          '& .MuiInputBase-root': { flex: 1, borderRadius: 'inherit' },
          '& .MuiInputBase-input': { pl: 0 },
          '& .MuiInputBase-root:not(.Mui-focused) .MuiOutlinedInput-notchedOutline': { border: 'none' },
        },
        sx,
      ].flat()}
    />
  );
}
