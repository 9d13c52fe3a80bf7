/*
 * Draws the top of an artist's home from the `state` of `useArtistTop`. The bar with the ranking,
 * mission and live links is built first and handed to `ArtistPicture` as a prop, while the follow
 * button goes in as its child. Both follow callbacks are wrapped by the login guard before they
 * reach a button.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { Button, IconButton } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { RankingBadge } from '~/core/widgets/RankingBadge';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistPicture } from './ArtistPicture';
import { ArtistTopBar } from './ArtistTopBar';
import { LiveButton } from './LiveButton';
import type { useArtistTop } from './useArtistTop';

/**
 * Decides only where the live button sits: inside the bar in other builds, in a right-aligned row
 * below it in standalone ones.
 */
const isStandalone = EnvironmentConfig.applicationType === 'standalone';

interface ArtistTopHeaderProps extends Pick<ReturnType<typeof useArtistTop>, 'state'> {
  onFollow: () => unknown;
  onUnfollow: () => unknown;
}

export function ArtistTopHeader({ state, onFollow, onUnfollow }: ArtistTopHeaderProps) {
  const { t } = useTranslator(['artistTop', 'artistRanking']);
  const { routerPages, generatePath } = useRouter();
  const { handleLoginModal } = useLoginGuard();
  // `myRanking` has three cases for a signed-in fan: false hides the badge, null shows it with
  // rank 0 but leaves the number out of the label, and a rank of 12 appears in both.
  const { artistId, artist, myRanking, hasMission } = state;

  const bar = (
    <Box>
      <ArtistTopBar {...state}>
        {myRanking !== false && state.currentUser && (
          <ButtonBase
            href={generatePath(routerPages.ArtistRanking, { artistId })}
            aria-label={`${t('title', { ns: 'artistRanking', displayName: artist?.displayName })} ${myRanking?.rank ?? ''}`}
          >
            <RankingBadge rank={myRanking?.rank ?? 0} size="xSmall" />
          </ButtonBase>
        )}
        {hasMission && <IconButton.Mission size="small" href={generatePath(routerPages.ArtistMissions, { artistId })} />}
        {!isStandalone && <LiveButton {...state} />}
      </ArtistTopBar>
      {isStandalone && (
        <Box sx={{ display: 'flex', justifyContent: 'flex-end', mt: 2 }}>
          <LiveButton {...state} />
        </Box>
      )}
    </Box>
  );
  // The presence of a `follower` record chooses the button, so the follow button also stands here
  // while `artist` is still null.
  return (
    <ArtistPicture {...state} bar={bar}>
      {artist?.follower ? (
        <Button variant="outlined" size="small" onClick={handleLoginModal(onUnfollow)}>
          {t('following')}
        </Button>
      ) : (
        <Button variant="contained" size="small" onClick={handleLoginModal(onFollow)}>
          {t('follow')}
        </Button>
      )}
    </ArtistPicture>
  );
}
