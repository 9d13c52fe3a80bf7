import Box, { type BoxProps } from '@mui/material/Box';

/** A form without the browser's own validation, whose messages would come before ours and in the browser's language. */
export const FormContainer = (props: BoxProps<'form'>) => (
  <Box noValidate sx={{ bgcolor: 'background.default' }} {...props} component="form" />
);
