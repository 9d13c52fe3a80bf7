import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import type { GachaDetailProps } from './GachaDetailTemplate';

/** What is reported when the fan leaves for the charge screen. */
export function morePointsEvent(
  { currentGacha, latestGacha, prepaidPointId }: GachaDetailProps['state'],
  type: 'bottomsheet' | 'modal',
) {
  return {
    applicationKey: EnvironmentConfig.applicationKey,
    name: 'gachaDetail',
    gachaId: currentGacha?.id ?? latestGacha?.id ?? '',
    artistId: currentGacha?.artistId ?? '',
    prepaidPointId,
    type,
  };
}
