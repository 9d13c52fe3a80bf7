/*
 * Lays out a titled checkbox with a label beside it and, when there is an error, the message
 * below. The caller's remaining props go to the MUI checkbox, while `ref` is routed to the input
 * element. A generated id ties the message to the input for screen readers.
 */
import Box from '@mui/material/Box';
import Checkbox, { type CheckboxProps } from '@mui/material/Checkbox';
import FormControlLabel from '@mui/material/FormControlLabel';
import FormHelperText from '@mui/material/FormHelperText';
import Typography from '@mui/material/Typography';
import { type ReactNode, type Ref, useId } from 'react';
import { FieldTitle, type TitleProps } from './FieldTitle';
import type { FieldError, Translate } from './fieldTypes';

interface CheckboxButtonFieldProps extends Omit<CheckboxProps, 'ref' | 'title'> {
  title?: ReactNode;
  label: ReactNode;
  error?: FieldError;
  titleProps?: TitleProps;
  t: Translate;
  ref?: Ref<HTMLInputElement>;
}

/** A box to tick. Whether it is ticked lives in the input itself, where the form reads it. */
export function CheckboxButtonField(props: CheckboxButtonFieldProps) {
  // `title` is taken out so that it doesn't reach the checkbox; the heading is
  // `titleProps.children` or, for the name "terms", the text under "termsTitle". `slotProps` is
  // merged by hand: its `input` entries may replace the aria attributes, but not `ref`.
  const { title: _, label, error, titleProps, t, ref, slotProps, ...rest } = props;
  const errorId = useId();

  return (
    <Box>
      <FieldTitle titleProps={titleProps}>{titleProps?.children ?? t(`${rest.name}Title`)}</FieldTitle>
      <FormControlLabel
        control={
          <Checkbox
            {...rest}
            slotProps={{
              ...slotProps,
              input: { 'aria-describedby': error && errorId, 'aria-invalid': Boolean(error), ...slotProps?.input, ref },
            }}
            sx={{ py: 0, pl: 0, pr: 2 }}
          />
        }
        label={
          <Typography variant="caption" component="span" sx={{ color: 'text.secondary' }}>
            {label}
          </Typography>
        }
        sx={{ mx: 0 }}
      />
      {error && (
        <FormHelperText id={errorId} error>
          {error.message}
        </FormHelperText>
      )}
    </Box>
  );
}
