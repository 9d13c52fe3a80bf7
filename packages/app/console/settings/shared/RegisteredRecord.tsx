import Typography from '@mui/material/Typography';
import { SkeletonText } from 'morvel-ui';
import type { ReactNode } from 'react';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { FormSection } from '../../shell/FormSection';

interface Registered {
  loading: boolean;
  failed: boolean;
}

interface RegisteredRecordProps extends Registered {
  title: string;
  lines: number;
  /** The registered data, line by line. Without it, `unregistered` is shown. */
  children: ReactNode;
  unregistered: string;
}

/** Shows what is registered, above the form that replaces it. */
export const RegisteredRecord = ({ title, lines, children, unregistered, loading, failed }: RegisteredRecordProps) => (
  <FormSection title={title}>
    {loading && <SkeletonText variant="body2" numberOfLine={lines} lastWidth="50%" />}
    {failed && <RetryPrompt />}
    {!loading && !failed && (
      <Typography variant="body2" component="div" sx={{ whiteSpace: 'pre-line', overflowWrap: 'anywhere' }}>
        {children || unregistered}
      </Typography>
    )}
  </FormSection>
);
