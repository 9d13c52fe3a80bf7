/*
 * Shows a ticket's content, term, notes and usage in a dialog, with the item's action bar at the
 * bottom. The item supplies the texts and counts, and the paged serial list feeds the usage table.
 * The handlers are the screen's own, so the bar's buttons act here as they do on the screen.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import type { ComponentType, ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../shell/ConsoleDialog';
import { ConsoleItemActionBar } from './ConsoleItemActionBar';
import type { TicketControls } from './ConsoleTicketItemView';
import { TicketUsageTable } from './TicketUsageTable';
import type { ConsoleItem } from './useConsoleItemDetail';

interface TicketInformationDialogProps extends TicketControls {
  open: boolean;
  onClose: () => void;
  item: ConsoleItem;
}

/**
 * Translation keys for the expiration terms. Its const assertion keeps them as literal types, and
 * a ticket without a term gets the 'unlimited' text instead.
 */
const terms = { halfyear: '6months', oneyear: '1year' } as const;

/** What a ticket grants, and who has used theirs. */
export function TicketInformationDialog({ open, onClose, item, artistId, serialList, ...bar }: TicketInformationDialogProps) {
  const { t } = useTranslator('consoleItemDetail');
  // The empty object lets the destructuring work for an item without ticket metadata; all three
  // values are then undefined.
  const { description, note, expirationTerm } = item.metadata?.ticket ?? {};
  // Undefined while it loads, since the list that the artist came from doesn't have it. Until then, a zero would be wrong.
  const { usedNumber } = item;

  // Undefined and null differ here. While usedNumber is undefined, no count shows; null counts as
  // 0. So 3 used of 50 reads "3/50", and null used without a limit reads "0/∞". The table gets 0
  // in both cases, which keeps it from asking for more pages until the number is known.
  return (
    <ConsoleDialog
      open={open}
      onClose={onClose}
      title={t('ticketInfoTitle')}
      // Its action bar opens the image viewer and confirmation dialogs, which must lie above this dialog.
      sx={{ zIndex: ({ zIndex }) => zIndex.modal - 1 }}
    >
      <Stack sx={{ minHeight: '100%' }}>
        <Stack spacing={6} sx={{ flexGrow: 1, px: 5, py: 6 }}>
          <Section icon={Icons.Post} label={t('ticketContent')}>
            {description}
          </Section>
          <Section icon={Icons.Timer} label={t('ticketExpiredAt')}>
            {t(expirationTerm ? terms[expirationTerm] : 'unlimited')}
          </Section>
          <Section icon={Icons.Info} label={t('ticketNote')}>
            {note}
          </Section>
          <Section icon={Icons.Serial} label={t('usageHistory')}>
            <Box component="span" sx={usage}>
              <span>{t('usedTicket')}</span>
              {usedNumber !== undefined && <span>{`${usedNumber ?? 0}/${item.issuedNumber ?? '∞'}`}</span>}
            </Box>
          </Section>
          <TicketUsageTable artistId={artistId} list={serialList} serials={item.serials} usedNumber={usedNumber ?? 0} />
        </Stack>
        <ConsoleItemActionBar item={item} {...bar} />
      </Stack>
    </ConsoleDialog>
  );
}

/**
 * The icon is a component, not an element, so that the section can set its size.
 */
interface SectionProps {
  icon: ComponentType<{ fontSize?: 'small' }>;
  label: string;
  children: ReactNode;
}

/**
 * The icon is renamed to Icon because JSX takes a lowercase tag for an HTML element. With
 * pre-line, the line breaks typed into a ticket's description or note stay visible.
 */
const Section = ({ icon: Icon, label, children }: SectionProps) => (
  <Box component="section">
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pb: 2 }}>
      <Icon fontSize="small" />
      <Typography variant="subtitle1" component="h2">
        {label}
      </Typography>
    </Stack>
    <Typography variant="body2" sx={{ whiteSpace: 'pre-line', overflowWrap: 'anywhere' }}>
      {children}
    </Typography>
  </Box>
);

/**
 * The box with this style is a span because it sits inside body text, which renders as a paragraph
 * and can't contain a div.
 */
const usage = {
  display: 'flex',
  justifyContent: 'space-between',
  px: 4,
  py: 3,
  border: 1,
  borderColor: 'grey.200',
  borderRadius: 1,
} as const;
