/*
 * Shows where goods will be sent, with a link to the address form.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { UserAddressFragment } from './DeliveryManagement.generated';

/** The shipping address. Its space is reserved until `user` has loaded. */
export function ShippingAddressSection({ user }: { user: UserAddressFragment | null | undefined }) {
  // Three cases: without `user` just the caption is drawn; a user without an address gets the
  // notice and "register"; one with an address gets it in full and "change". The first case keeps
  // the notice from flashing up while the user is still loading.
  const { t } = useTranslator('deliveryManagement');
  const { routerPages } = useRouter();
  return (
    <Stack spacing={2} sx={{ alignItems: 'flex-start', px: 5, py: 5, minHeight: 132, boxSizing: 'border-box' }}>
      <Typography variant="caption" sx={{ color: 'text.secondary' }}>
        {t('shippingAddress')}
      </Typography>
      {user && (
        <>
          <Typography variant="body2">{user.address?.fullAddress ?? t('unregisteredShippingAddress')}</Typography>
          <TextLink variant="subtitle1" href={routerPages.DeliveryInfoSetting}>
            {t(user.address ? 'change' : 'register')}
          </TextLink>
        </>
      )}
    </Stack>
  );
}
