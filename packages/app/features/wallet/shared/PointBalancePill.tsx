import Box from '@mui/material/Box';
import type { MouseEvent } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { GetMoreButton } from './GetMoreButton';
import { PointPriceChip } from './PointPriceChip';

interface PointBalancePillProps {
  point: number | string;
  /** Replaces the link to the charge screen. */
  onClick?: () => void;
}

/** The fan's points in a header, with a button for more. */
export function PointBalancePill({ point, onClick }: PointBalancePillProps) {
  const { routerPages } = useRouter();

  function handleClick(event: MouseEvent) {
    if (!onClick) return;
    event.preventDefault();
    onClick();
  }

  return (
    // The icon hangs over the edge by as much as the margin.
    <Box sx={{ position: 'relative', display: 'inline-flex', alignItems: 'center', flexShrink: 0, ml: 3 }}>
      <PointPriceChip point={point} sx={{ pr: EnvironmentConfig.modules.prepaidPoint ? 6 : 2 }} />
      {EnvironmentConfig.modules.prepaidPoint && <GetMoreButton href={routerPages.PrepaidPointCharge} onClick={handleClick} />}
    </Box>
  );
}
