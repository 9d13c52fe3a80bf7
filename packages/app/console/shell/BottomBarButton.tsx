import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import type { ComponentProps } from 'react';

/** A page's main button, in a bar that stays in view below the page. */
export const BottomBarButton = (button: ComponentProps<typeof Button>) => (
  <Box sx={{ px: 5, py: 3, textAlign: 'center', bgcolor: 'grey.50' }}>
    <Button size="large" {...button} sx={{ minWidth: 244 }} />
  </Box>
);
