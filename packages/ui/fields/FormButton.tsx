/*
 * Lays out a title next to a column that holds an optional description, a button and an optional
 * extra node. Below the `md` breakpoint the title stands above that column instead. It keeps no
 * state: what a press does comes from `buttonProps`.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { Button, type ButtonProps } from '../inputs/Button';

interface FormButtonProps {
  content: { title: ReactNode; description?: ReactNode; buttonText: ReactNode };
  buttonProps?: ButtonProps;
  buttonAreaOptionNode?: ReactNode;
}

/** A button that stands among the fields of a form, under a title of its own. */
export function FormButton({ content, buttonProps, buttonAreaOptionNode }: FormButtonProps) {
  // `buttonProps` is spread after `color`, so it may replace the secondary colour. It can't
  // replace the text, since children written between the tags win over a `children` prop.
  return (
    <Box sx={{ display: 'flex', flexDirection: { xs: 'column', md: 'row' }, px: 2, py: 7 }}>
      <Box sx={{ display: 'flex', alignItems: 'center', pr: { xs: 0, md: 6 }, pl: { xs: 0, md: 2 } }}>
        <Typography variant="h5" component="div" sx={{ width: { xs: '100%', md: 200 }, lineHeight: '28px' }}>
          {content.title}
        </Typography>
      </Box>
      <Stack spacing={4} sx={{ alignItems: { xs: 'center', md: 'flex-start' } }}>
        {content.description && (
          <Typography variant="body2" sx={{ alignSelf: 'flex-start', pt: 2, color: 'grey.900' }}>
            {content.description}
          </Typography>
        )}
        <Button color="secondary" {...buttonProps}>
          {content.buttonText}
        </Button>
        {buttonAreaOptionNode}
      </Stack>
    </Box>
  );
}
