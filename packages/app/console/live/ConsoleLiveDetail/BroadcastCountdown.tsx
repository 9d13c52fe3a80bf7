import { Icons } from 'morvel-ui';
import { useEffect, useState } from 'react';
import { StageChip } from '~/features/live/shared/widgets/chips';
import { formatCountdown } from './formatCountdown';

const soon = 300;

interface BroadcastCountdownProps {
  /** At the moment when it is first shown. */
  seconds: number;
  play: boolean;
}

/** The time that is left. */
export function BroadcastCountdown({ seconds, play }: BroadcastCountdownProps) {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (!play) return;
    const timer = setInterval(() => setLeft((before) => Math.max(0, before - 1)), 1000);
    return () => clearInterval(timer);
  }, [play]);
  return (
    <StageChip icon={<Icons.Timer color="inherit" />} color={left <= soon ? 'like.tap' : 'white'}>
      {formatCountdown(left)}
    </StageChip>
  );
}
