import { TextInputField } from 'morvel-ui';
import type { ComponentProps } from 'react';

interface MembershipTextFieldProps extends ComponentProps<typeof TextInputField> {
  /** For screen readers, which don't connect the heading above with the field. */
  label: string;
}

/** A text field below a heading, without a title of its own. */
export const MembershipTextField = ({ label, ...field }: MembershipTextFieldProps) => (
  <div>
    <TextInputField {...field} titleProps={{ sx: { display: 'none' } }} inputProps={{ 'aria-label': label }} />
  </div>
);
