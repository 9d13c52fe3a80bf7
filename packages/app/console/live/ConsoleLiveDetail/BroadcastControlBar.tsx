/*
 * Shows the state of a running broadcast and lets the artist control it. The figures and actions
 * come from the props; the only state kept here is whether the dialog for ending the stream is
 * open. The close button just opens that dialog, and the stream is ended by the button inside it.
 */
import Stack from '@mui/material/Stack';
import { Button, IconButton, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { DeviceButtons, type DeviceButtonsProps } from '~/console/live/shared/DeviceButtons';
import type { LiveComment } from '~/features/live/shared/stream/comments';
import { AudienceCountChip, LikeCountChip, MembersOnlyChip } from '~/features/live/shared/widgets/chips';
import { GiftStrip } from '~/features/live/shared/widgets/GiftStrip';
import { useTranslator } from '~/locales/useTranslator';
import { BroadcastCountdown } from './BroadcastCountdown';

/**
 * Extends the props of `DeviceButtons` because the whole props object is spread into that
 * component.
 */
interface BroadcastControlBarProps extends DeviceButtonsProps {
  /**
   * Keeps the countdown unmounted until the start is known. The countdown reads its seconds only
   * at its first render, so mounted earlier with a duration of 0 it would stay at 00:00:00.
   */
  hasStarted: boolean;
  /**
   * The seconds left when the start time became known, not the time since then.
   */
  duration: number;
  sendPoints: readonly LiveComment[];
  likeCount: number;
  audienceCount: number;
  isPremium: boolean;
  /**
   * Shows the dialog's button as loading while the stream is being ended.
   */
  endingLiveStream: boolean;
  onStopStream: () => unknown;
}

/** The stream's time, counts and gifts, and the buttons for devices and for ending it. */
export function BroadcastControlBar(props: BroadcastControlBarProps) {
  const { hasStarted, duration, sendPoints, likeCount, audienceCount, isPremium, endingLiveStream, onStopStream } = props;
  const { t } = useTranslator('consoleLiveDetail');
  // Stopping the stream doesn't reset this, so the dialog stays open while the end is under way.
  const [asksToFinish, setAsksToFinish] = useState(false);

  return (
    <Stack spacing={3} sx={{ p: 4 }}>
      <Stack direction="row" sx={{ alignItems: 'flex-start', justifyContent: 'space-between' }}>
        {/* A long chip reaches below the buttons rather than pushing them aside. */}
        <Stack spacing={2} sx={{ minWidth: 0 }}>
          <Stack direction="row" spacing={2} useFlexGap sx={{ flexWrap: 'wrap' }}>
            {hasStarted && <BroadcastCountdown seconds={duration} play />}
            {isPremium && <MembersOnlyChip />}
          </Stack>
          <Stack direction="row" spacing={2}>
            <AudienceCountChip number={audienceCount} />
            <LikeCountChip number={likeCount} />
          </Stack>
        </Stack>
        <Stack direction="row" sx={{ mt: -2, mr: -2 }}>
          <DeviceButtons {...props} />
          <IconButton.Close color="white" onClick={() => setAsksToFinish(true)} />
        </Stack>
      </Stack>
      <GiftStrip sendPoints={sendPoints} />
      <InformationModal
        open={asksToFinish}
        onClose={() => setAsksToFinish(false)}
        title={t('stopLiveModalTitle')}
        cancelText={t('close')}
        buttons={
          <Button size="large" loading={endingLiveStream} onClick={() => onStopStream()} sx={{ minWidth: 212 }}>
            {t('finish')}
          </Button>
        }
      />
    </Stack>
  );
}
