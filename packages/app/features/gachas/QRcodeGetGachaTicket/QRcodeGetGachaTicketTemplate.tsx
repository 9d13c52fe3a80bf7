/*
 * Shows the gacha tickets that belong to a code and lets the fan claim them, by filling the shared
 * claim screen with texts, state and the claim action. The hook loads and obtains the ticket, the
 * template only renders, and the container joins the two. The same card serves as the page's
 * content and, faded in, as the reward.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Fade, GachaTicketThumbnail } from 'morvel-ui';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ClaimScreen } from '~/features/items/shared/claim/ClaimScreen';
import { useTranslator } from '~/locales/useTranslator';
import { useQRcodeGetGachaTicket } from './useQRcodeGetGachaTicket';

/**
 * Taken from the hook, so that the card follows the query's fields. It includes `undefined` for
 * the time before the answer.
 */
type GachaTicket = ReturnType<typeof useQRcodeGetGachaTicket>['state']['gachaTicket'];

export function QRcodeGetGachaTicketTemplate({ state, onGetGachaTicket }: ViewProps<typeof useQRcodeGetGachaTicket>) {
  const { t } = useTranslator('qrCodeGetGachaTicket');
  // Without a serial, `isClaimed` below is `undefined` and not `false`: it isn't known yet whether
  // the code was used.
  const { loading, failure, gachaTicket } = state;

  return (
    <ClaimScreen
      page="QRcodeGetGachaTicket"
      t={t}
      loading={loading}
      failure={failure}
      isClaimed={gachaTicket?.serial ? !!gachaTicket.serial.authentication?.authenticatedAt : undefined}
      claimedText={t('onCheckTextAcquired')}
      onClaim={onGetGachaTicket}
      reward={
        <Fade>
          <GachaTicketRewardCard gachaTicket={gachaTicket} />
        </Fade>
      }
    >
      <Stack spacing={5} sx={{ alignItems: 'center', px: 5, py: 7 }}>
        <GachaTicketRewardCard gachaTicket={gachaTicket} />
        <Typography component="h1" sx={{ textAlign: 'center' }}>
          {t('gachaTicketDescription')}
        </Typography>
      </Stack>
    </ClaimScreen>
  );
}

/**
 * Accepts a missing ticket: the thumbnail then gets no address, and the amount is a bare "x".
 */
function GachaTicketRewardCard({ gachaTicket }: { gachaTicket: GachaTicket }) {
  return (
    <Stack spacing={2} sx={{ alignItems: 'center' }}>
      <Box sx={{ width: 120, height: 120 }}>
        <GachaTicketThumbnail src={gachaTicket?.thumbnails?.reward?.uri ?? undefined} />
      </Box>
      <Typography variant="subtitle2" component="p" sx={{ px: 4, py: 1, borderRadius: 5, bgcolor: 'grey.100' }}>
        x{gachaTicket?.serial?.issueCount}
      </Typography>
    </Stack>
  );
}

export const QRcodeGetGachaTicketContainer = createContainer(useQRcodeGetGachaTicket, QRcodeGetGachaTicketTemplate);
