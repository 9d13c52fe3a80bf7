import type { ComponentProps } from 'react';
import { FormContainer } from '~/core/frame/FormContainer';

/** A form without a background: the artist's own shows between the fields and behind their errors. */
export const ConsoleForm = (props: ComponentProps<typeof FormContainer>) => <FormContainer {...props} sx={withoutBackground} />;

const withoutBackground = {
  bgcolor: 'transparent',
  '& .MuiFormControl-root': { mb: 0, bgcolor: 'transparent' },
  '& .MuiOutlinedInput-root': { bgcolor: 'grey.50' },
  '& .MuiFormHelperText-root': { bgcolor: 'transparent' },
} as const;
