/*
 * Turns a page of step missions into cards and hands them to `MissionCards` together with the
 * paging object.
 */
import type { PagedList } from '~/core/widgets/usePagedList';
import type { UserStepMissionsConnectionFragment } from '~/data/documents/fragments/UserStepMissionsConnection.generated';
import { MissionCards } from './ArtistMissionList';
import { StepMissionCard, type StepMissionCardProps } from './StepMissionCard';

interface ArtistStepMissionListProps extends Pick<StepMissionCardProps, 'onGetStepMissionReward'> {
  /**
   * Without a page, `nodes` is undefined rather than an empty array, which keeps "nothing loaded"
   * apart from a page that has no missions.
   */
  page: UserStepMissionsConnectionFragment | null | undefined;
  list: PagedList;
}

export const ArtistStepMissionList = ({ page, list, onGetStepMissionReward }: ArtistStepMissionListProps) => (
  <MissionCards
    list={list}
    nodes={page?.edges.map(({ node }) => (
      <StepMissionCard key={node.id} mission={node} onGetStepMissionReward={onGetStepMissionReward} />
    ))}
  />
);
