/*
 * Renders the top of the overlay from its props alone: the counts and badges on the left, the
 * sound and close buttons on the right, and the strip of gifts below.
 */
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import type { LiveComment } from '../shared/stream/comments';
import { AudienceCountChip, LikeCountChip, LiveChip, MembersOnlyChip } from '../shared/widgets/chips';
import { GiftStrip } from '../shared/widgets/GiftStrip';

/**
 * The template spreads its whole `state` and all actions into this component, so these names have
 * to match those that `useLiveDetail` returns.
 */
interface LiveTopBarProps {
  playingAudio: boolean;
  /**
   * Taken from the comments that are still visible, so gifts from users blocked here are missing
   * as well.
   */
  sendPoints: readonly LiveComment[];
  audienceCount: number;
  likeCount: number;
  isPremium: boolean;
  onLeaveChannel: () => void;
  onToggleAudio: () => unknown;
}

export function LiveTopBar(props: LiveTopBarProps) {
  const { playingAudio, sendPoints, audienceCount, likeCount, isPremium, onLeaveChannel, onToggleAudio } = props;
  // The capital letter is needed: JSX would take a lower-case `audio` for the HTML element. Inside
  // this function the name hides the browser's global `Audio`.
  const Audio = playingAudio ? IconButton.AudioOn : IconButton.AudioOff;
  return (
    <Stack spacing={3} sx={{ p: 4 }}>
      <Stack direction="row" sx={{ alignItems: 'flex-start', justifyContent: 'space-between' }}>
        <Stack spacing={2} sx={{ alignItems: 'flex-start' }}>
          <Stack direction="row" spacing={2} useFlexGap sx={{ flexWrap: 'wrap' }}>
            <LiveChip />
            <AudienceCountChip number={audienceCount} />
            <LikeCountChip number={likeCount} />
          </Stack>
          {isPremium && <MembersOnlyChip />}
        </Stack>
        <Stack direction="row" sx={{ mt: -2, mr: -2 }}>
          <Audio color="white" onClick={() => onToggleAudio()} />
          <IconButton.Close color="white" onClick={onLeaveChannel} />
        </Stack>
      </Stack>
      <GiftStrip sendPoints={sendPoints} />
    </Stack>
  );
}
