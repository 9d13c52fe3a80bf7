import FormControl, { type FormControlProps } from '@mui/material/FormControl';
import FormHelperText from '@mui/material/FormHelperText';
import MenuItem from '@mui/material/MenuItem';
import MuiSelect from '@mui/material/Select';
import Typography from '@mui/material/Typography';
import { type ReactNode, useId } from 'react';

export interface SelectProps {
  listItems: { value: string; label: ReactNode }[];
  value?: string | null;
  onChange?: (value: string) => void;
  placeholder?: string;
  formControlProps?: FormControlProps;
  disabled?: boolean;
  error?: boolean;
  helperText?: ReactNode;
  /** What is chosen here; usually the caption beside it. */
  'aria-label'?: string;
}

/** Without a value it shows the placeholder, and without that the first item. */
export function Select(props: SelectProps) {
  const { listItems, placeholder, onChange, formControlProps, disabled, error, helperText } = props;
  const value = props.value ?? (placeholder ? '' : (listItems[0]?.value ?? ''));
  const item = listItems.find((each) => each.value === value);
  const helperId = useId();

  return (
    <FormControl variant="outlined" disabled={disabled} error={error} {...formControlProps}>
      <MuiSelect
        color="secondary"
        displayEmpty
        // The control kit complains about a value that none of its items has.
        value={item ? value : ''}
        onChange={(event) => onChange?.(event.target.value)}
        renderValue={() => (
          <Typography variant="body2" component="span" noWrap color={value ? undefined : 'textHint'} sx={{ display: 'block' }}>
            {value ? item?.label : placeholder}
          </Typography>
        )}
        inputProps={{ 'aria-label': props['aria-label'] ?? 'Without label' }}
        SelectDisplayProps={{ 'aria-describedby': helperText ? helperId : undefined }}
        sx={{ '& .MuiSelect-select': { py: 3, pl: 4 } }}
      >
        {listItems.map(({ value, label }, index) => (
          <MenuItem key={`${value} ${index}`} value={value} sx={{ whiteSpace: 'normal', overflowWrap: 'anywhere' }}>
            {label}
          </MenuItem>
        ))}
      </MuiSelect>
      {helperText && <FormHelperText id={helperId}>{helperText}</FormHelperText>}
    </FormControl>
  );
}
