/*
 * Shows round-up links to the fan's items and trades, depending on which modules are switched on.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

const { modules } = EnvironmentConfig;

export function MyProfileShortcuts() {
  const { t } = useTranslator('myProfile');
  const { routerPages } = useRouter();
  // The literal types let module index the modules object and serve as the key.
  const shortcuts = [
    { module: 'item', title: t('ownedItem'), Button: IconButton.OwnedItems, href: routerPages.MyOwnedItems },
    { module: 'trade', title: t('applyTrade'), Button: IconButton.Market, href: routerPages.MyTrade },
  ] as const;
  const shown = shortcuts.filter(({ module }) => modules[module]);
  // Without this, a row 116 high would stay blank when both modules are off.
  if (!shown.length) return null;

  // A title may hold a line break, which pre-line keeps visible. For screen readers the break
  // becomes a space in the button's label, and the text below is hidden so that it isn't read
  // twice.
  return (
    <Stack direction="row" spacing={6} sx={{ alignItems: 'flex-end', justifyContent: 'center', height: 116 }}>
      {shown.map(({ module, title, Button, href }) => (
        <Stack key={module} sx={{ alignItems: 'center' }}>
          <Button href={href} aria-label={title.replace('\n', ' ')} bgcolor="grey.100" />
          <Box aria-hidden sx={{ width: 51, height: 44, pt: 2, textAlign: 'center', whiteSpace: 'pre-line' }}>
            <Typography variant="overline" component="p">
              {title}
            </Typography>
          </Box>
        </Stack>
      ))}
    </Stack>
  );
}
