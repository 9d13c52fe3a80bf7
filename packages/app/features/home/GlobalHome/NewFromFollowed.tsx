/*
 * Shows two strips, one of missions and one of gachas, each of which disappears when it has no
 * items. The artists whom the fan has blocked are already filtered out in `useGlobalHome`.
 */
import { equal } from '@wry/equality';
import { Fade } from 'morvel-ui';
import { memo } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { GachaCard } from '~/features/gachas/shared/GachaCard';
import { useTranslator } from '~/locales/useTranslator';
import { MissionStrip } from '../shared/MissionStrip';
import type { useGlobalHome } from './useGlobalHome';

type State = ReturnType<typeof useGlobalHome>['state'];

interface NewFromFollowedProps {
  missions: State['followArtistMissions'];
  gachas: State['followArtistGachas'];
}

/** New missions and gachas of the artists whom the fan follows. */
export const NewFromFollowed = memo(function NewFromFollowed({ missions, gachas }: NewFromFollowedProps) {
  const { t } = useTranslator('globalHome');
  const { routerPages, generatePath } = useRouter();
  // Missing missions become an empty array, for which `MissionStrip` renders nothing, so only the
  // gachas need a check here. That check compares with `> 0` because React would print a bare
  // length of 0 as text. Gachas also depend on the build's configuration, whereas missions don't.
  return (
    <>
      <MissionStrip
        title={t('newMissionLabel')}
        listHref={generatePath(routerPages.GlobalEvents, { tab: 'mission' })}
        trans={t('toList')}
        missions={missions ?? []}
      />
      {EnvironmentConfig.modules.gacha && gachas && gachas.length > 0 && (
        <TitledSectionList
          title={t('newGachasLabel')}
          items={gachas}
          renderItem={(gacha) => (
            <Fade key={gacha.id}>
              <GachaCard gacha={gacha} artistId={gacha.artistId} />
            </Fade>
          )}
        />
      )}
    </>
  );
}, equal);
