/*
 * Draws two steps as an ordered list, with an icon on the current one, a dot on the other and a
 * line between them. The line belongs to the second step and reaches back to the first, stopping
 * 16px short of both centres: with steps 120px wide it is 88px long.
 */
import Box from '@mui/material/Box';
import { useTheme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Icons, themes } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** How far the goods have come: 0 while they are being packed, 1 once they are on their way. */
export function DeliveryStatusStepper({ activeStep }: { activeStep: 0 | 1 }) {
  const { t } = useTranslator('deliveryManagement');
  const theme = useTheme();
  // Outside dark mode the greys come from `artistTheme`, whatever theme surrounds the stepper.
  const { grey, text } = (theme.palette.mode === 'dark' ? theme : themes.artistTheme).palette;
  // At `activeStep` 0 the line (1 <= 0) and the second dot (1 < 0) are both unreached. At 1 the
  // first dot (0 < 1) and the line (1 <= 1) are reached.
  const getColor = (isReached: boolean) => (isReached ? grey[700] : grey[300]);

  return (
    <Box component="ol" sx={{ display: 'flex', m: 0, p: 0, listStyle: 'none' }}>
      {[t('preparingToShip'), t('deliveryCompleted')].map((label, step) => (
        <Box
          key={label}
          component="li"
          aria-current={step === activeStep ? 'step' : undefined}
          sx={{ position: 'relative', flex: 1, minWidth: 0, textAlign: 'center' }}
        >
          {step > 0 && (
            <Box
              sx={{
                position: 'absolute',
                top: 11,
                left: 'calc(-50% + 16px)',
                right: 'calc(50% + 16px)',
                height: 2,
                bgcolor: getColor(step <= activeStep),
              }}
            />
          )}
          <Box sx={{ display: 'grid', placeItems: 'center', height: 24 }}>
            {step === activeStep ? (
              <Icons.Selected sx={{ color: getColor(true) }} />
            ) : (
              <Box sx={{ width: 8, height: 8, borderRadius: '50%', bgcolor: getColor(step < activeStep) }} />
            )}
          </Box>
          <Typography variant="caption" sx={{ color: step === activeStep ? text.primary : text.disabled }}>
            {label}
          </Typography>
        </Box>
      ))}
    </Box>
  );
}
