import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { safeAreaStyles } from '~/core/frame/safeAreaStyles';
import { styleMixins } from '~/core/frame/styleMixins';
import { useRouter } from '~/core/router/useRouter';

/** As high while the picture is still to come. */
export const headerHeight = { xs: 280, sm: 584 };

/** The artist's picture, running out into the page, with the way back on it. */
export function MembershipArtistHeader({ picture }: { picture?: string | null }) {
  const { router } = useRouter();
  return (
    <Box sx={{ height: headerHeight, ...styleMixins.backgroundImageWithGradient(picture, 57) }}>
      <IconButton.Close
        onClick={() => router.goBack()}
        sx={{ m: 2, mt: `calc(8px + ${safeAreaStyles.safeAreaTop})`, bgcolor: 'background.default' }}
      />
    </Box>
  );
}
