import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { bottomInset, IconButton, Icons, MenuDrawer, Select } from 'morvel-ui';
import { type ComponentType, type ReactNode, useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { styleMixins } from '~/core/theme/styleMixins';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { useTranslator } from '~/locales/useTranslator';
import { SwipeToUseButton } from './SwipeToUseButton';
import { summarizeTickets } from './summarizeTickets';
import type { OwnedItem } from './useOwnedItemActions';

export interface TicketUseSheetProps {
  open: boolean;
  onClose: () => void;
  item: ItemDescriptionFragment;
  serials: OwnedItem['serials'];
  /** Resolves with how many are still to be used. */
  onUseTicket: (count: number, chooseCount: boolean) => Promise<number>;
}

/** A sheet to use tickets: the fan shows it to the staff at the door, who swipe its button. */
export function TicketUseSheet({ open, onClose, item, serials, onUseTicket }: TicketUseSheetProps) {
  const { t } = useTranslator('ownedItemDetail');
  const [chosen, setChosen] = useState(1);
  const { disabled, unusedCount, formattedUsedAt, formattedExpiredAt, succeed } = summarizeTickets(serials);
  const count = Math.min(chosen, Math.max(unusedCount, 1));
  const ticket = item.metadata?.ticket;
  const isSingle = serials?.length === 1;

  // Not in the sheet's content, which unmounts when the sheet closes: the request goes on, and the next one has to wait.
  const [use, using] = useAsyncAction(
    async () => {
      const left = await onUseTicket(count, unusedCount > 0);
      if (!left) return;
      setChosen(left);
      throw new Error('Tickets are left to use.');
    },
    { open },
  );

  function close() {
    setChosen(1);
    onClose();
  }

  return (
    <MenuDrawer open={open} onClose={close} slotProps={{ paper: { 'aria-label': t('ticketInfo'), sx: sheet } }}>
      <Box sx={header}>
        <Typography variant="h5" component="h2" sx={{ gridColumn: 2 }}>
          {t('ticketInfo')}
        </Typography>
        <IconButton.Close edge="end" onClick={close} sx={{ justifySelf: 'end' }} />
      </Box>
      {/* Above the scroll area, so that the staff always see which ticket they use. */}
      <Typography variant="h4" component="p" sx={{ px: 5, pb: 2, textAlign: 'center', overflowWrap: 'anywhere' }}>
        {item.title}
      </Typography>
      <Stack spacing={6} sx={{ flex: 1, minHeight: 0, overflowY: 'auto', px: 5, py: 4, ...styleMixins.hideScrollbar() }}>
        <Section icon={Icons.Post} title={t('ticketContent')}>
          {ticket?.description}
        </Section>
        {!isSingle && (
          <Section icon={Icons.Ticket} title={t('selectTicketToUse')}>
            {unusedCount > 0 ? (
              <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
                <Select
                  aria-label={t('selectTicketToUse')}
                  value={`${count}`}
                  listItems={Array.from({ length: unusedCount }, (_, index) => ({ value: `${index + 1}`, label: index + 1 }))}
                  onChange={(value) => setChosen(Number(value))}
                  disabled={using}
                />
                <Typography variant="caption">{t('usedTicketNote', { number: unusedCount })}</Typography>
              </Stack>
            ) : (
              <Box sx={usedUp}>
                {!formattedUsedAt && formattedExpiredAt ? `${t('ticketExpiredAt')} ${formattedExpiredAt}` : t('allTicketUsed')}
              </Box>
            )}
          </Section>
        )}
        {(isSingle || unusedCount > 0) && (
          <Section icon={Icons.Timer} title={t('ticketExpiredAt')}>
            {formattedExpiredAt ?? t('unlimited')}
          </Section>
        )}
        <Section icon={Icons.Info} title={t('ticketNote')}>
          {ticket?.note}
        </Section>
      </Stack>
      <Stack spacing={4} sx={{ ...bottomInset, alignItems: 'center', px: 5, py: 4, bgcolor: 'grey.50' }}>
        {formattedUsedAt ? (
          <Stack direction="row" spacing={2} role="status" sx={{ alignItems: 'center' }}>
            <Icons.Success fontSize="small" sx={{ color: 'primary.main' }} />
            <Typography variant="subtitle1" component="span">
              {t('dateOfUse')}
            </Typography>
            <Typography variant="subtitle1" component="span">
              {formattedUsedAt}
            </Typography>
          </Stack>
        ) : (
          <Typography variant="caption">{t('personChargeNote')}</Typography>
        )}
        <SwipeToUseButton
          textOn={t('personCharge')}
          textOff={t('alreadyUsed')}
          loading={using}
          disabled={disabled}
          succeed={succeed}
          onClick={use}
        />
      </Stack>
    </MenuDrawer>
  );
}

function Section({
  icon: Icon,
  title,
  children,
}: {
  icon: ComponentType<{ fontSize?: 'small' }>;
  title: string;
  children: ReactNode;
}) {
  return (
    <Stack spacing={2}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
        <Icon fontSize="small" />
        <Typography variant="subtitle1" component="h3">
          {title}
        </Typography>
      </Stack>
      {typeof children === 'string' ? (
        <Typography variant="body2" sx={{ overflowWrap: 'anywhere' }}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </Stack>
  );
}

const sheet = {
  display: 'flex',
  flexDirection: 'column',
  height: '75%',
  borderBottom: 0,
  bgcolor: 'background.default',
} as const;

const header = {
  display: 'grid',
  gridTemplateColumns: '1fr auto 1fr',
  alignItems: 'center',
  flexShrink: 0,
  height: 64,
  px: 5,
} as const;

const usedUp = {
  display: 'grid',
  placeItems: 'center',
  minHeight: 48,
  px: 3,
  borderRadius: 1,
  bgcolor: 'grey.100',
  color: 'text.secondary',
  typography: 'body2',
} as const;
