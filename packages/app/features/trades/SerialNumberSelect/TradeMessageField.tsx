import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';

/** The field for the message that goes with a request. It has room for a few lines from the start. */
export const TradeMessageField = (props: ComponentProps<typeof TextInputField>) => (
  <TextInputField type="text" textFieldProps={roomy} {...props} />
);

const roomy = {
  multiline: true,
  minRows: 1,
  maxRows: 5,
  helperText: null,
  InputProps: { sx: { minHeight: 124, alignItems: 'flex-start' } },
} as const;
