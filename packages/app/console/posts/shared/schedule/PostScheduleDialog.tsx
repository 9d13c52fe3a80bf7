import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import dayjs from 'dayjs';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../../shell/ConsoleDialog';
import { DateTimeField } from '../../../shell/DateTimeField';

interface ScheduleFormProps {
  value: number | null;
  onSet: (moment: number | null) => void;
  isRemovable?: boolean;
  onClose: () => void;
}

/** Asks when a post is to be published. The picked time only counts once the artist confirms it. */
export function PostScheduleDialog({ open, ...form }: ScheduleFormProps & { open: boolean }) {
  const { t } = useTranslator('consolePostCreate');
  return (
    <ConsoleDialog open={open} onClose={form.onClose} title={t('title')}>
      <ScheduleForm {...form} />
    </ConsoleDialog>
  );
}

/**
 * Where the time picker begins: the next full hour, but not before 13:00. Who overlooks 午前 and 午後 then posts late, which can be
 * put right, and not early. Noon wouldn't do: it reads 「00:00 午後」.
 */
function initialTime() {
  const now = dayjs();
  return now.startOf('hour').hour(Math.min(Math.max(now.hour() + 1, 13), 23));
}

/** Not a `<form>`: it lies inside the post's own form, which would be submitted with it. */
function ScheduleForm({ value, onSet, isRemovable, onClose }: ScheduleFormProps) {
  const { t } = useTranslator('consolePostCreate');
  const [moment, setMoment] = useState(value);
  const [referenceDate] = useState(initialTime);

  function setAndClose(chosen: number | null) {
    onSet(chosen);
    onClose();
  }

  return (
    <Stack spacing={4} sx={{ alignItems: 'center', px: 5, py: 6 }}>
      <Box sx={{ width: '100%' }}>
        <DateTimeField
          title={t('publishedAtLabel')}
          placeholder={t('publishedAtPlaceholder')}
          value={moment}
          onChange={setMoment}
          errorLabel={t('error')}
          referenceDate={referenceDate}
        />
      </Box>
      <Button size="large" disabled={Number.isNaN(moment)} onClick={() => setAndClose(moment)} sx={{ width: 244 }}>
        {t('set')}
      </Button>
      {isRemovable && !!moment && (
        <Button variant="text" color="error" onClick={() => setAndClose(null)} sx={{ minWidth: 244 }}>
          {t('deleteReserve')}
        </Button>
      )}
    </Stack>
  );
}
