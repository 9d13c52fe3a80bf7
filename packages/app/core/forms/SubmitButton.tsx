/*
 * Centres a large submit button. The caller's props are spread last, so they win: an `sx` replaces
 * the fixed width.
 */
import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import type { ComponentProps } from 'react';

export function SubmitButton(props: ComponentProps<typeof Button>) {
  return (
    <Box sx={{ textAlign: 'center', py: 5 }}>
      <Button type="submit" size="large" sx={{ width: 244 }} {...props} />
    </Box>
  );
}
