import FormControl, { type FormControlProps } from '@mui/material/FormControl';
import FormHelperText from '@mui/material/FormHelperText';
import MenuItem from '@mui/material/MenuItem';
import MuiSelect from '@mui/material/Select';
import Typography from '@mui/material/Typography';
import { type KeyboardEvent, type ReactNode, type SyntheticEvent, useCallback, useId, useState } from 'react';
import { useCloseOnBack } from '../feedback/useCloseOnBack';

interface SelectProps {
  listItems: { value: string; label: ReactNode }[];
  value?: string | null;
  onChange?: (value: string) => void;
  placeholder?: string;
  formControlProps?: FormControlProps;
  disabled?: boolean;
  error?: boolean;
  helperText?: ReactNode;
  /** The accessible name of the list; usually the caption beside it. */
  'aria-label'?: string;
}

const step = 100;

/** Renders only the first items, and more as the end of the list comes near: thousands of them at once would freeze the page. */
function useNearItems<Item>(items: Item[], selectedIndex: number) {
  const [count, setCount] = useState(step);
  const shown = items.slice(0, Math.max(count, selectedIndex + step));
  const renderedCount = shown.length;
  const watchForMore = useCallback(
    (row: HTMLElement | null) => {
      if (!row) return;
      // Observes the last row, with a margin: a jump to the end skips all rows before it.
      const options = { root: row.closest('.MuiPaper-root'), rootMargin: '1500px 0px' };
      const observer = new IntersectionObserver(([entry]) => entry?.isIntersecting && setCount(renderedCount + step), options);
      observer.observe(row);
      return () => observer.disconnect();
    },
    [renderedCount],
  );
  return { shown, observedIndex: renderedCount < items.length ? renderedCount - 1 : -1, watchForMore };
}

/** Without a value it shows the placeholder, and without that the first item. */
export function Select(props: SelectProps) {
  const { listItems, placeholder, onChange, formControlProps, disabled, error, helperText } = props;
  const value = props.value ?? (placeholder ? '' : (listItems[0]?.value ?? ''));
  const selectedIndex = listItems.findIndex((each) => each.value === value);
  const item = listItems[selectedIndex];
  const { shown, observedIndex, watchForMore } = useNearItems(listItems, selectedIndex);
  const helperId = useId();
  const [open, setOpen] = useState(false);
  useCloseOnBack(open ? () => setOpen(false) : undefined);

  function close(event: SyntheticEvent) {
    setOpen(false);
    // As in the browser's own lists, Tab takes what the arrows have reached. Where nothing is chosen yet, the focus begins on the
    // first item, which Tab would choose unasked.
    if (item && (event as KeyboardEvent).key === 'Tab') (event.target as HTMLElement).click();
  }

  return (
    <FormControl variant="outlined" disabled={disabled} error={error} {...formControlProps}>
      <MuiSelect
        color="secondary"
        displayEmpty
        open={open}
        onOpen={() => setOpen(true)}
        onClose={close}
        // An empty value where no item matches: MUI warns of any other.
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
        {shown.map(({ value, label }, index) => (
          <MenuItem
            key={`${value} ${index}`}
            ref={index === observedIndex ? watchForMore : undefined}
            value={value}
            sx={{ whiteSpace: 'normal', overflowWrap: 'anywhere' }}
          >
            {label}
          </MenuItem>
        ))}
      </MuiSelect>
      {helperText && <FormHelperText id={helperId}>{helperText}</FormHelperText>}
    </FormControl>
  );
}
