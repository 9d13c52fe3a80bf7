/*
 * Lists the fan's memberships as cards and holds the one dialog that confirms stopping a renewal.
 * A card's button calls `stop.onAsk` with the artist's id, which opens the dialog; confirming it
 * runs the mutation and then refetches the list. A card counts as replaced if another membership
 * of the same artist has a later `createdAt`: of two created at 1 and 3, the first is replaced.
 * Equal or missing times replace nothing.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { MembershipCard } from './MembershipCard';
import { useMembershipManagement } from './useMembershipManagement';

/** Everything that the fan is a member of. */
export function MembershipTemplate({ state }: ViewProps<typeof useMembershipManagement>) {
  const { t } = useTranslator('membership');
  const { memberships, loading, failed, stop } = state;
  // Several memberships can share the artist. The first will do, because only the artist's name is
  // read from it. The subject outlives the closing of the dialog, so the name stays in place until
  // the next question.
  const membershipToStop = memberships.find(({ artistId }) => artistId === stop.subject?.artistId);
  return (
    <PageFrame page="MembershipManagement" margin header={{ title: t('title') }}>
      {loading && (
        <Stack sx={{ alignItems: 'center', py: 8 }}>
          <LoadingImage />
        </Stack>
      )}
      {failed && <RetryPrompt />}
      {!loading && !failed && !memberships.length && (
        <Typography sx={{ py: 8, color: 'text.secondary', textAlign: 'center', ...balancedText }}>
          {t('emptyMembershipMessage')}
        </Typography>
      )}
      {memberships.length > 0 && (
        <Stack spacing={5} sx={{ py: 5 }}>
          <Typography variant="h5" component="h2">
            {t('planCurrently')}
          </Typography>
          {memberships.map((membership) => (
            <MembershipCard
              key={membership.id}
              membership={membership}
              isReplaced={memberships.some(
                ({ artistId, createdAt }) => artistId === membership.artistId && (createdAt ?? 0) > (membership.createdAt ?? 0),
              )}
              onStop={() => stop.onAsk({ artistId: membership.artistId ?? '' })}
            />
          ))}
        </Stack>
      )}
      <ConfirmDialog
        {...stop}
        title={t('confirm')}
        content={`${membershipToStop?.artist?.displayName ?? ''}\n\n${t('confirmContent')}`}
        cancelText={t('cancel')}
        confirmText={t('stopSubscription')}
      />
    </PageFrame>
  );
}

/**
 * Binds the hook to the view. The view takes everything from `state`, which lets its test render
 * it with a plain object and no query.
 */
export const MembershipManagementContainer = createContainer(useMembershipManagement, MembershipTemplate);
