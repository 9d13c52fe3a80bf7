import type { MissionType } from '~/data/types/schema.generated';

/** The kinds of missions that fans are shown, on the homes as in the lists: what can be answered here, not on Twitter. */
export const fanMissionTypes: MissionType[] = ['quiz', 'item_collect'];
