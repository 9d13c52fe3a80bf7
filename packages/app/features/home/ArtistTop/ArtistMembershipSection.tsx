/*
 * Shows an artist's membership as a card: its benefits, whether the fan has joined, and a button
 * to the membership page. Text placeholders stand in for it during loading, and an artist without
 * a membership gets no section. Props that are equal in content cause no new render, since they
 * are compared deeply.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { equal } from '@wry/equality';
import { Button, SkeletonText } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { PlanRelationshipChip } from '~/features/memberships/shared/PlanRelationshipChip';
import { useTranslator } from '~/locales/useTranslator';
import type { useArtistTop } from './useArtistTop';

interface ArtistMembershipSectionProps
  extends Pick<ReturnType<typeof useArtistTop>['state'], 'loading' | 'membership' | 'artistId'> {
  /**
   * Picks the chip, the button's colour and its label. The button leads to the same page for
   * members and for others.
   */
  isMember: boolean;
}

/** What members get, and the way to become one. */
export const ArtistMembershipSection = memo(function ArtistMembershipSection({
  loading,
  membership,
  artistId,
  isMember,
}: ArtistMembershipSectionProps) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  // This check has to come before the one for a missing membership: while the data loads,
  // `membership` may still be empty, and the section would vanish instead of showing its
  // placeholders.
  if (loading) {
    return (
      <Stack sx={{ px: 5 }}>
        <SkeletonText variant="medium" width="50%" />
        <SkeletonText variant="small" numberOfLine={3} lastWidth="75%" />
      </Stack>
    );
  }
  // Past the loading check, an empty value means that there is nothing to offer.
  if (!membership) return null;

  // `pre-line` keeps the line breaks that the membership's text contains.
  return (
    <Box component="section" sx={{ px: 5 }}>
      <Card variant="outlined" sx={{ p: 5, borderRadius: 2 }}>
        <Stack spacing={4}>
          <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
            <Typography variant="h5" component="h2">
              {t('benefit')}
            </Typography>
            <PlanRelationshipChip planRelationship={isMember ? 'joined' : 'unjoined'} />
          </Stack>
          <Typography variant="body2" sx={{ whiteSpace: 'pre-line' }}>
            {membership.content}
          </Typography>
          <Button
            variant="contained"
            size="large"
            color={isMember ? 'inherit' : 'primary'}
            href={generatePath(routerPages.ArtistMembership, { artistId })}
            sx={{ alignSelf: 'center', minWidth: 212 }}
          >
            {t(isMember ? 'seeOther' : 'becomeMember')}
          </Button>
        </Stack>
      </Card>
    </Box>
  );
}, equal);
