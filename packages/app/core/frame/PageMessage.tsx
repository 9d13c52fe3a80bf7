import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, balancedText, EmphasizedNumber } from 'morvel-ui';
import type { ReactNode } from 'react';
import { PageMeta } from './PageMeta';

interface PageMessageProps {
  title: string;
  message: string;
  desc: string;
  /** Label of the button that leads home. */
  goHome: ReactNode;
  /** False: the button loads a new page instead of using the router, since this page may be broken. */
  useNextRouter: boolean;
}

/** A message that fills the page, such as "404 Not Found", where a screen can't be shown. */
export function PageMessage({ title, message, desc, goHome, useNextRouter }: PageMessageProps) {
  return (
    <Stack
      spacing={5}
      sx={{
        boxSizing: 'border-box',
        alignItems: 'center',
        justifyContent: 'center',
        width: '100%',
        maxWidth: 600,
        minHeight: '100%',
        mx: 'auto',
        p: 6,
        textAlign: 'center',
        ...balancedText,
      }}
    >
      <PageMeta title={title} />
      <EmphasizedNumber variant="h1" component="h1">
        {title}
      </EmphasizedNumber>
      <Typography variant="h5" component="p">
        {message}
      </Typography>
      <Typography variant="body2" sx={{ color: 'text.secondary' }}>
        {desc}
      </Typography>
      <Button size="large" href="/home" {...(!useNextRouter && { component: 'a' })}>
        {goHome}
      </Button>
    </Stack>
  );
}
