/*
 * Offers up to two links below an accomplished mission's reward: one to use it and one to go back.
 * Gacha tickets come before an item, so a reward with both leads to the gachas, and a reward with
 * neither leaves just the way back.
 */
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { AccomplishedMission } from './useMissionAccomplished';

/** Buttons to what can be done with the reward, and back to the missions. */
export function MissionAccomplishedActions({ mission }: { mission: AccomplishedMission }) {
  const { t } = useTranslator('missionAccomplished');
  const { routerPages, generatePath } = useRouter();
  // `noAnswer` switches both the target and the label of the second button: the artist's top page
  // if set, otherwise the mission list. The two conditions must stay in step.
  const { reward, noAnswer } = mission;
  const artistId = mission.artistId ?? '';
  const itemId = reward?.item?.item?.id;
  return (
    <Stack spacing={4} sx={{ width: 244 }}>
      {reward?.gachaTicket ? (
        <Button size="large" href={generatePath(routerPages.ArtistGachas, { artistId })}>
          {t('turnGacha')}
        </Button>
      ) : (
        itemId && (
          <Button size="large" href={generatePath(routerPages.OwnedItemDetail, { itemId })}>
            {t('checkItem')}
          </Button>
        )
      )}
      <Button
        size="large"
        variant="outlined"
        href={generatePath(noAnswer ? routerPages.ArtistTop : routerPages.ArtistMissions, { artistId })}
      >
        {t(noAnswer ? 'retrunTop' : 'returnMissionList')}
      </Button>
    </Stack>
  );
}
