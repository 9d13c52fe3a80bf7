/*
 * Offers the years in a menu and exports the chosen one. The menu's anchor doubles as its open
 * state, and the button is disabled while an export runs or when there is no year to offer.
 */
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { Button, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface CsvExportButtonProps {
  years: readonly number[];
  /**
   * Has to reject when no file was saved, because any other end is reported as a success.
   */
  onExportCSV: (year: number) => Promise<unknown>;
}

export function CsvExportButton({ years, onExportCSV }: CsvExportButtonProps) {
  const { t } = useTranslator('consoleRevenue');
  const { showError, showMessage } = useMessage();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [exportYear, exporting] = useAsyncAction(async (year: number) => {
    await onExportCSV(year);
    showMessage(t('downloadCsvSuccess'), 'success');
  });

  function choose(year: number) {
    // Takes the menu away before the export starts; from then on the button shows the progress.
    setAnchor(null);
    // Nobody awaits this promise, so an error that isn't caught here would go unhandled.
    exportYear(year).catch(showError);
  }

  return (
    <>
      <Button
        variant="outlined"
        size="small"
        disabled={!years.length || exporting}
        endIcon={!exporting && <Icons.DownArrow color="inherit" />}
        aria-haspopup="menu"
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        {t(exporting ? 'downloading' : 'exportCsv')}
      </Button>
      <Menu open={!!anchor} anchorEl={anchor} onClose={() => setAnchor(null)}>
        {years.map((year) => (
          <MenuItem key={year} onClick={() => choose(year)}>
            {t('earningsInfo', { year })}
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}
