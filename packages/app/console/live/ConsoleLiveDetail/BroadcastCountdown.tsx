import { Icons } from 'morvel-ui';
import { useEffect, useState } from 'react';
import { StageChip } from '~/features/live/shared/widgets/chips';
import { formatCountdown } from './formatCountdown';

/** In seconds. When no more than this is left, the time is highlighted. */
const warningTime = 300;

interface BroadcastCountdownProps {
  /** The time left when the countdown is first rendered. */
  seconds: number;
  play: boolean;
}

/** The time until the server ends the stream. */
export function BroadcastCountdown({ seconds, play }: BroadcastCountdownProps) {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (!play) return;
    const timer = setInterval(() => setLeft((before) => Math.max(0, before - 1)), 1000);
    return () => clearInterval(timer);
  }, [play]);
  return (
    <StageChip icon={<Icons.Timer color="inherit" />} color={left <= warningTime ? 'like.tap' : 'white'}>
      {formatCountdown(left)}
    </StageChip>
  );
}
