import type { ComponentProps } from 'react';
import { TextInputField } from 'morvel-ui';

/** The post's text, written on the page itself. */
export const PostContentField = (field: ComponentProps<typeof TextInputField>) => (
  <div>
    <TextInputField
      multiline
      minRows={5}
      {...field}
      titleProps={{ variant: 'h5', color: 'text.primary' }}
      textFieldProps={{ sx: onPage }}
    />
  </div>
);

const onPage = {
  '& .MuiOutlinedInput-root.MuiOutlinedInput-root': { p: 0, bgcolor: 'transparent' },
  '& .MuiInputBase-input': { px: 0 },
  // Also while it is written in or wrong, which the caret and the line below show.
  '& .MuiOutlinedInput-root.MuiOutlinedInput-root .MuiOutlinedInput-notchedOutline': { border: 0 },
} as const;
