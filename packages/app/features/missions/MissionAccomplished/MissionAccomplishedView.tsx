/*
 * Shows what the fan received for a mission: a message, the reward's picture and links to use it,
 * centred on the page in the artist's theme. `useMissionAccomplished` loads the mission, and the
 * three parts each take what they need from it. If loading fails, the page frame gets the failure
 * instead.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { MissionAccomplishedActions } from './MissionAccomplishedActions';
import { MissionRewardImage } from './MissionRewardImage';
import { type AccomplishedMission, useMissionAccomplished } from './useMissionAccomplished';

/** The reward of an accomplished mission, and links to use it. If there are gacha tickets and an item, it shows the tickets. */
export function MissionAccomplishedView({ state }: ViewProps<typeof useMissionAccomplished>) {
  const { mission, failure } = state;
  // Until there is a mission or a failure, nothing is drawn, not even the frame.
  if (!mission && !failure) return null;
  // The frame gets a header only along with a failure. Otherwise the links below the reward lead
  // away from the page.
  return (
    <ArtistThemeProvider artistId={mission?.artistId}>
      <PageFrame page="MissionAccomplished" failure={failure} header={failure && {}}>
        {mission && (
          <Stack spacing={7} sx={{ alignItems: 'center', justifyContent: 'center', minHeight: '100%', px: 5, py: 7 }}>
            <MissionAccomplishedMessage mission={mission} />
            <MissionRewardImage reward={mission.reward} />
            <MissionAccomplishedActions mission={mission} />
          </Stack>
        )}
      </PageFrame>
    </ArtistThemeProvider>
  );
}

/**
 * Tests for gacha tickets first, just as the picture and the links do, so that all three speak of
 * the same reward. A reward without tickets gets the item text.
 */
function MissionAccomplishedMessage({ mission }: { mission: AccomplishedMission }) {
  const { t } = useTranslator('missionAccomplished');
  return (
    <Stack spacing={3} sx={{ textAlign: 'center' }}>
      <Typography variant="h3" component="h1">
        {t('completedMessage')}
      </Typography>
      <Typography>{t(mission.reward?.gachaTicket ? 'getGachaTicket' : 'getItem')}</Typography>
    </Stack>
  );
}

export const MissionAccomplishedContainer = createContainer(useMissionAccomplished, MissionAccomplishedView);
