import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';

/** The field for a post's text, without a border. */
export const PostContentField = (field: ComponentProps<typeof TextInputField>) => (
  <div>
    <TextInputField
      multiline
      minRows={5}
      maxRows={12}
      {...field}
      titleProps={{ variant: 'h5', color: 'text.primary' }}
      textFieldProps={{ sx: borderless }}
    />
  </div>
);

const borderless = {
  '& .MuiOutlinedInput-root.MuiOutlinedInput-root': { p: 0, bgcolor: 'transparent' },
  '& .MuiInputBase-input': { px: 0 },
  // No border while focused or invalid either: the caret and the message below show that.
  '& .MuiOutlinedInput-root.MuiOutlinedInput-root .MuiOutlinedInput-notchedOutline': { border: 0 },
} as const;
