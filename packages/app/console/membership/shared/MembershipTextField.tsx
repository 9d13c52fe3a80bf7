import type { ComponentProps } from 'react';
import { TextInputField } from 'morvel-ui';

interface MembershipTextFieldProps extends ComponentProps<typeof TextInputField> {
  /** Says for whom can't see the heading above what to write. */
  label: string;
}

/** Stands under a heading in place of a title of its own. */
export const MembershipTextField = ({ label, ...field }: MembershipTextFieldProps) => (
  <div>
    <TextInputField {...field} titleProps={{ sx: { display: 'none' } }} inputProps={{ 'aria-label': label }} />
  </div>
);
