/*
 * Groups a part of a form under a heading, which also names the group for screen readers.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { type ReactNode, useId } from 'react';

interface FormSectionProps {
  title: string;
  description?: string;
  children: ReactNode;
}

/** A part of a long form, with a heading and a description. */
export function FormSection({ title, description, children }: FormSectionProps) {
  // Unique per instance, so that each section on a page is labelled by its own heading and not by
  // the first one.
  const id = useId();
  return (
    <Box role="group" aria-labelledby={id}>
      <Typography id={id} variant="h5" component="h2">
        {title}
      </Typography>
      {description && (
        <Typography variant="caption" component="p" sx={{ pt: 1, color: 'secondary.main' }}>
          {description}
        </Typography>
      )}
      <Box sx={{ pt: 3 }}>{children}</Box>
    </Box>
  );
}
