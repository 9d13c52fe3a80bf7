/*
 * Draws a bar with the save button of the item edit form.
 */
import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** Below the form, always in reach. */
export function ConsoleItemEditSaveBar(button: { loading: boolean; disabled: boolean }) {
  const { t } = useTranslator('consoleItemEdit');
  // The form attribute names the form by its id, so the button can submit it from outside the form
  // element.
  return (
    <Box sx={{ px: 5, py: 3, textAlign: 'center', bgcolor: 'grey.50' }}>
      <Button {...button} type="submit" form="item-edit-form" size="large" sx={{ width: 244 }}>
        {t('save')}
      </Button>
    </Box>
  );
}
