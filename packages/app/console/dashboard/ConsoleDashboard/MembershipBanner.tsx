/*
 * Lays a button over a banner image by placing both in the same grid cell. The image has an empty
 * alt text, so screen readers pass over it and meet just the link.
 */
import Box from '@mui/material/Box';
import { Button, Icons } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';

/** Invites the artist to open a membership. The button's link covers the whole banner. */
export function MembershipBanner() {
  const { t } = useTranslator('consoleHome');
  const { routerPages } = useRouter();
  // The button must stay static: its stretched pseudo-element then takes the outer box as its
  // frame. With a positioned button, only the button's own area would be clickable.
  return (
    <Box sx={{ position: 'relative', display: 'grid', '& > *': { gridArea: '1 / 1' } }}>
      <StorageImage target="common" src="images/console/membership_banner.png" alt="" style={{ width: '100%', height: 'auto' }} />
      <Button
        size="small"
        href={routerPages.ConsoleMembershipExplain}
        endIcon={<Icons.RightArrow color="inherit" fontSize="xSmall" />}
        sx={{ position: 'static', placeSelf: 'end', m: 3, '&::after': { content: '""', position: 'absolute', inset: 0 } }}
      >
        {t('seeDetail')}
      </Button>
    </Box>
  );
}
