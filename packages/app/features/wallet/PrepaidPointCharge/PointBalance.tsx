/*
 * Shows the fan's point balance, with a skeleton in its place while none is known yet.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { PointDisplay, SkeletonText } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

export function PointBalance({ point, loading }: { point: number | null; loading: boolean }) {
  const { t } = useTranslator('prepaidPointCharge');
  // A known balance stays visible while it is loaded again. If loading ends without one, only the
  // caption is left; 0 is a balance and is shown. The minimum height limits jumps between these
  // views.
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', justifyContent: 'center', minHeight: 128, py: 5 }}>
      {loading && point === null ? (
        <>
          <SkeletonText variant="small" width={80} />
          <SkeletonText variant="large" width={140} />
        </>
      ) : (
        <>
          <Typography variant="caption">{t('pointBalance')}</Typography>
          {point !== null && <PointDisplay size="large" point={point.toLocaleString('en')} />}
        </>
      )}
    </Stack>
  );
}
