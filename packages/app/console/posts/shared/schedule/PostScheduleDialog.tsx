import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import dayjs from 'dayjs';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../../shell/ConsoleDialog';
import { MomentField } from '../../../shell/MomentField';

interface ScheduleFormProps {
  value: number | null;
  onSet: (moment: number | null) => void;
  isRemovable?: boolean;
  onClose: () => void;
}

/** The picked time only counts once the artist confirms it. */
export function PostScheduleDialog({ open, ...form }: ScheduleFormProps & { open: boolean }) {
  const { t } = useTranslator('consolePostCreate');
  return (
    <ConsoleDialog open={open} onClose={form.onClose} title={t('title')}>
      <ScheduleForm {...form} />
    </ConsoleDialog>
  );
}

/** The next full hour of today. On a clock that begins at midnight, "tonight at nine" would be this morning. */
function nextHour() {
  const now = dayjs();
  return now.startOf('hour').hour(Math.min(now.hour() + 1, 23));
}

/** Not a `<form>`: it lies inside the post's own form, which would be sent with it. */
function ScheduleForm({ value, onSet, isRemovable, onClose }: ScheduleFormProps) {
  const { t } = useTranslator('consolePostCreate');
  const [moment, setMoment] = useState(value);
  const [clockStart] = useState(nextHour);

  function leaveWith(chosen: number | null) {
    onSet(chosen);
    onClose();
  }

  return (
    <Stack spacing={4} sx={{ alignItems: 'center', px: 5, py: 6 }}>
      <Box sx={{ width: '100%' }}>
        <MomentField
          title={t('publishedAtLabel')}
          placeholder={t('publishedAtPlaceholder')}
          value={moment}
          onChange={setMoment}
          errorLabel={t('error')}
          referenceDate={clockStart}
        />
      </Box>
      <Button size="large" disabled={Number.isNaN(moment)} onClick={() => leaveWith(moment)} sx={{ width: 244 }}>
        {t('set')}
      </Button>
      {isRemovable && !!moment && (
        <Button variant="text" color="error" onClick={() => leaveWith(null)} sx={{ minWidth: 244 }}>
          {t('deleteReserve')}
        </Button>
      )}
    </Stack>
  );
}
