import Box, { type BoxProps } from '@mui/material/Box';

/** The browser's own messages would come before ours, in the browser's language. */
export const FormContainer = (props: BoxProps<'form'>) => (
  <Box noValidate sx={{ bgcolor: 'background.default' }} {...props} component="form" />
);
