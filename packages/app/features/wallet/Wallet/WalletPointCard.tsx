/*
 * Shows the balance, which arrives as formatted text, above a button that links to the charge
 * screen.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Typography from '@mui/material/Typography';
import { Button, Fade, PointDisplay } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** The fan's points, and the way to more. */
export function WalletPointCard({ pointBalance }: { pointBalance: string | null }) {
  const { t } = useTranslator('wallet');
  const { routerPages } = useRouter();
  // While the balance is null, the box keeps its minimum height of 48, so the button doesn't jump
  // when the number fades in. A balance of '0' isn't null and is shown.
  return (
    <Card sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', gap: 4, m: 5, p: 6, borderRadius: 2 }}>
      <Typography variant="caption">{t('pointBalance')}</Typography>
      <Box sx={{ minHeight: 48 }}>
        {pointBalance !== null && (
          <Fade in>
            <PointDisplay size="large" point={pointBalance} />
          </Fade>
        )}
      </Box>
      <Button size="large" href={routerPages.PrepaidPointCharge} sx={{ width: 244 }}>
        {t('charge')}
      </Button>
    </Card>
  );
}
