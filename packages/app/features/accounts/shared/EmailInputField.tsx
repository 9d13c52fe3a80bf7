import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';

/** The e-mail address that an account signs in with. Phones would otherwise begin it with a capital. */
export const EmailInputField = (props: ComponentProps<typeof TextInputField>) => (
  <TextInputField type="email" autoComplete="username" inputProps={{ autoCapitalize: 'none' }} {...props} />
);
