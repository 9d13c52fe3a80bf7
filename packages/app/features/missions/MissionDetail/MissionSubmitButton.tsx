import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import type { ComponentProps, MouseEvent } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';

/** Shows guests the login prompt. For signed-in fans it submits its form, or calls `onClick`. */
export function MissionSubmitButton({ onClick, ...button }: ComponentProps<typeof Button>) {
  const { handleLoginModal } = useLoginGuard();
  return (
    <Box sx={{ display: 'flex', justifyContent: 'center' }}>
      <Button
        size="large"
        {...button}
        onClick={handleLoginModal((event) => onClick?.(event as MouseEvent<HTMLButtonElement>))}
        sx={{ minWidth: 244 }}
      />
    </Box>
  );
}
