import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';

interface TradeDeadlineNoticeProps {
  trade: { formattedExpiredAt: string | null };
  /** Both screens of a trade have these texts, each in its own words. */
  t: (key: 'tradeAlert' | 'appDeadline', values?: { expiredAt: string | null }) => string;
}

/** For an open trade: until when it has to be settled. */
export const TradeDeadlineNotice = ({ trade, t }: TradeDeadlineNoticeProps) => (
  <Stack sx={{ px: 5, py: 3, bgcolor: 'grey.50', textAlign: 'center' }}>
    <Typography variant="caption">{t('tradeAlert')}</Typography>
    <Typography variant="caption" sx={{ color: 'text.secondary' }}>
      {t('appDeadline', { expiredAt: trade.formattedExpiredAt })}
    </Typography>
  </Stack>
);
