import InputAdornment from '@mui/material/InputAdornment';
import MuiTextField from '@mui/material/TextField';
import { Search as SearchIcon } from '../icons/Search';
import { joinSx } from '../joinSx';
import type { TextFieldProps } from './TextField';

export type SearchProps = Omit<TextFieldProps, 'InputProps'>;

/** A rounded search field. It is named by its placeholder. */
export function Search({ inputProps, slotProps, sx, ...rest }: SearchProps) {
  return (
    <MuiTextField
      {...rest}
      slotProps={{
        ...slotProps,
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <SearchIcon sx={{ fontSize: 16 }} />
            </InputAdornment>
          ),
        },
        htmlInput: { 'aria-label': rest.placeholder, enterKeyHint: 'search', ...slotProps?.htmlInput, ...inputProps },
      }}
      sx={joinSx(
        {
          bgcolor: 'grey.50',
          color: 'grey.300',
          border: 'none',
          borderRadius: '22px',
          minHeight: 'auto',
          '& .MuiInputBase-input': { pl: 0 },
          '& .MuiOutlinedInput-notchedOutline': { border: 'none' },
        },
        sx,
      )}
    />
  );
}
