/*
 * Chooses how a mission can be answered from its type. The two Twitter types get a button that
 * leads to the integrations page, and neither submit callback is used for them. An ItemCollect
 * mission gets the item section with `onSubmitAnswerItem`; other types fall through to the quiz
 * section with `onSubmitAnswer`. Both of these sections share the loading flag and the answered
 * state worked out here.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { useRouter } from '~/core/router/useRouter';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { GpsCheckInCell } from './GpsCheckInCell';
import { ItemCollectSection } from './ItemCollectSection';
import { MissionSubmitButton } from './MissionSubmitButton';
import { QuizAnswerSection } from './QuizAnswerSection';
import type { KnownMission, MissionDetailState, useMissionDetail } from './useMissionDetail';

/**
 * Taken from the hook's return type, so the callbacks here follow its signatures without being
 * declared twice.
 */
type Actions = ReturnType<typeof useMissionDetail>['actions'];

interface MissionAnswerSectionProps extends Pick<Actions, 'onSubmitAnswer' | 'onSubmitAnswerItem'> {
  mission: KnownMission;
  state: Pick<MissionDetailState, 'area' | 'submittingAnswer'>;
}

/** The form or button with which the fan answers, by the type of mission. */
export function MissionAnswerSection({ mission, state, onSubmitAnswer, onSubmitAnswerItem }: MissionAnswerSectionProps) {
  // The default for `noAnswer` covers only undefined. A null passes through it, which is why `??
  // false` follows further down.
  const { type, label, noAnswer = false, content, gpsData } = mission;
  const { area, submittingAnswer: loading } = state;
  // Also true for an expired mission.
  const isAnswered = label !== 'new';

  // Returns before `gpsData` is looked at, so these missions show no check-in cell.
  if (type === MissionType.TwitterRetweet || type === MissionType.TwitterFollow) return <LinkTwitterButton />;
  // A mission without `gpsData` never counts as away, whatever `area` says. With it, the quiz
  // stays locked until `area.isInside` is true.
  return (
    <Stack component="section" spacing={5}>
      {gpsData && <GpsCheckInCell gpsData={gpsData} area={area} />}
      {type === MissionType.ItemCollect ? (
        <ItemCollectSection
          items={content?.__typename === 'ItemCollectContent' ? content.items : []}
          loading={loading}
          isAnswered={isAnswered}
          onSubmitAnswerItem={onSubmitAnswerItem}
        />
      ) : (
        <QuizAnswerSection
          image={content?.__typename === 'QuizContent' ? content.image : undefined}
          loading={loading}
          isAnswered={isAnswered}
          noAnswer={noAnswer ?? false}
          isAway={!!gpsData && !area.isInside}
          onSubmitAnswer={onSubmitAnswer}
        />
      )}
    </Stack>
  );
}

/** What a fan did on Twitter can't be checked yet; the account can be linked all the same. */
function LinkTwitterButton() {
  const { t } = useTranslator('missionDetail');
  const { router, routerPages } = useRouter();
  return <MissionSubmitButton onClick={() => router.push(routerPages.Integrations)}>{t('workWithTwitter')}</MissionSubmitButton>;
}

/**
 * The view shows this until the mission's content has arrived.
 */
export const MissionAnswerSkeleton = () => (
  <Stack spacing={5} sx={{ alignItems: 'center' }}>
    <Skeleton variant="rounded" width="100%" height={180} />
    <Skeleton variant="rounded" width={244} height={44} sx={{ borderRadius: 34 }} />
  </Stack>
);
