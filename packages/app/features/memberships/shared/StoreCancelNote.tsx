import Typography from '@mui/material/Typography';
import type { SubscriptionStore } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

/** Says where to cancel a membership that a phone's store has sold. */
export function StoreCancelNote({ store }: { store: SubscriptionStore }) {
  const { t } = useTranslator('artistMembership');
  return (
    <Typography variant="caption" component="p" sx={{ color: 'text.secondary' }}>
      {t(store === 'app_store' ? 'cancelAtIOS' : 'cancelAtAndroid')}
    </Typography>
  );
}
