/*
 * Shows a field's error message as an alert, and nothing without a message.
 */
import Typography from '@mui/material/Typography';

export const FieldErrorText = ({ error }: { error?: { message?: string } }) =>
  error?.message && (
    <Typography variant="caption" component="p" role="alert" sx={{ pt: 2, color: 'error.main' }}>
      {error.message}
    </Typography>
  );
