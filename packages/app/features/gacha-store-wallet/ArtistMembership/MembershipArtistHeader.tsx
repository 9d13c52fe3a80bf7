import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { safeAreaStyles } from '~/core/frame/safeAreaStyles';
import { useRouter } from '~/core/router/useRouter';

/** The artist's picture, running out into the page, with the way back on it. */
export function MembershipArtistHeader({ picture }: { picture?: string | null }) {
  const { router } = useRouter();
  return (
    <Box
      sx={{
        height: { xs: 280, sm: 584 },
        background: picture && `url(${JSON.stringify(picture)}) center / cover`,
        bgcolor: 'grey.100',
        // The page's ground may be a picture of its own.
        maskImage: 'linear-gradient(black 57%, transparent)',
      }}
    >
      <IconButton.Close
        onClick={() => router.goBack()}
        sx={{ m: 2, mt: `calc(8px + ${safeAreaStyles.safeAreaTop})`, bgcolor: 'background.default' }}
      />
    </Box>
  );
}
