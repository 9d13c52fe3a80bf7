import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { SkeletonText } from 'morvel-ui';
import { LoadAgain } from '~/core/widgets/LoadAgain';
import { FormSection } from '../../shell/FormSection';

export interface Registered {
  loading: boolean;
  /** Given when it couldn't be loaded. */
  onLoadAgain: (() => unknown) | undefined;
}

interface RegisteredRecordProps extends Registered {
  title: string;
  lines: number;
  /** Its text line by line; empty: nothing is registered. */
  children: ReactNode;
  unregistered: string;
}

/** What the server holds at present, above the form that replaces it. */
export const RegisteredRecord = ({ title, lines, children, unregistered, loading, onLoadAgain }: RegisteredRecordProps) => (
  <FormSection title={title}>
    {loading && <SkeletonText variant="body2" numberOfLine={lines} lastWidth="50%" />}
    {onLoadAgain && <LoadAgain onLoad={onLoadAgain} />}
    {!loading && !onLoadAgain && (
      <Typography variant="body2" component="div" sx={{ whiteSpace: 'pre-line', overflowWrap: 'anywhere' }}>
        {children || unregistered}
      </Typography>
    )}
  </FormSection>
);
