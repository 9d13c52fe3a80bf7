import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface MediaUnavailableProps {
  /** Adds that the file may have been deleted. */
  withDetail?: boolean;
}

/** Error message in place of a media file or PDF that can't be loaded. */
export function MediaUnavailable({ withDetail = false }: MediaUnavailableProps) {
  const { t } = useTranslator('postDetail');
  return (
    <Box
      role="alert"
      sx={{
        display: 'flex',
        flexDirection: 'column',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 2,
        height: '100%',
        px: 4,
        textAlign: 'center',
        userSelect: 'none',
        // Takes the text colour of its surroundings, which may be a page or a black stage.
        '& .MuiTypography-root, & svg': { color: 'inherit' },
      }}
    >
      <Icons.Error />
      <Typography variant="h5" component="p">
        {t('resourceError')}
      </Typography>
      {withDetail && <Typography variant="body2">{t('resourceErrorDetail')}</Typography>}
    </Box>
  );
}
