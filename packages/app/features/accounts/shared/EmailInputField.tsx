import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';

/** The address that names an account. Phones would begin it with a capital. */
export const EmailInputField = (props: ComponentProps<typeof TextInputField>) => (
  <TextInputField type="email" autoComplete="username" inputProps={{ autoCapitalize: 'none' }} {...props} />
);
