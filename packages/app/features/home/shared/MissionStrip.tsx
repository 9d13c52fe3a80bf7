/*
 * Lists missions as cards under a heading and reports each click on a card to analytics. The
 * heading's props pass through unchanged; only the missions are handled here.
 */
import { Fade } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import type { MissionBoxFragment } from '~/data/documents/fragments/MissionBox.generated';
import { MissionCard } from '~/features/missions/shared/MissionCard';

const { applicationKey } = EnvironmentConfig;

interface MissionStripProps {
  title: string;
  /** Of all missions. */
  listHref: string;
  trans: string;
  missions: readonly MissionBoxFragment[];
}

/** New missions on a home. Renders nothing without any. */
export function MissionStrip({ missions, ...heading }: MissionStripProps) {
  const { analytics } = useAnalytics();
  // Callers can pass an empty array and needn't check it themselves. The return must stay below
  // the hook, which has to run on each render.
  if (!missions.length) return null;

  // Does nothing while `analytics` is missing. A mission without an artist is still reported, with
  // `artistId` undefined.
  const report = ({ id: missionId, type, artist }: MissionBoxFragment) =>
    analytics?.track('click_select', { applicationKey, artistId: artist?.id, missionId, type, name: 'missions' });
  return (
    <TitledSectionList
      {...heading}
      items={missions}
      renderItem={(mission) => (
        <Fade key={mission.id}>
          <MissionCard mission={mission} onClick={() => report(mission)} />
        </Fade>
      )}
    />
  );
}
