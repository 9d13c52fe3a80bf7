import Box, { type BoxProps } from '@mui/material/Box';

/** A form without the browser's own validation, whose messages would come before ours and in the browser's language. */
export const FormContainer = (props: BoxProps<'form'>) => (
  <Box noValidate sx={{ bgcolor: 'background.default' }} onSubmitCapture={closeKeyboard} {...props} component="form" />
);

/** A phone's keyboard stays open when its "Go" sends the form, and would hide the message that tells how it went. */
function closeKeyboard() {
  const field = document.querySelector<HTMLElement>('input:focus, textarea:focus');
  if (matchMedia('(pointer: coarse)').matches) field?.blur();
}
