import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';

/** The artist's image, fading out into the page, with the back button on it. */
export function MembershipArtistHeader({ picture }: { picture?: string | null }) {
  const { router } = useRouter();
  return (
    <Box
      sx={{
        height: { xs: 280, sm: 584 },
        background: picture && `url(${JSON.stringify(picture)}) center / cover`,
        bgcolor: 'grey.100',
        // A mask, since the page's background may itself be an image.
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
