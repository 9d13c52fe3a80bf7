import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, balancedText, Icons } from 'morvel-ui';

interface StoreFallbackNoticeProps {
  /** Says what the phone's application can't do. */
  title: string;
  /** Says that a browser can do it. */
  hint: string;
  /** Host of the site to open in the browser. */
  host: string;
}

/** Refers fans to the browser where the phone's store sells no plan. */
export const StoreFallbackNotice = ({ title, hint, host }: StoreFallbackNoticeProps) => (
  <Stack spacing={4} sx={{ alignItems: 'center', py: 6, textAlign: 'center' }}>
    <Typography variant="h5" component="h2" sx={{ ...balancedText }}>
      {title}
    </Typography>
    <Typography variant="body2" sx={{ color: 'text.hint' }}>
      {hint}
    </Typography>
    <Button
      disabled
      fullWidth
      variant="outlined"
      size="large"
      endIcon={<Icons.Search />}
      sx={{ justifyContent: 'space-between', textTransform: 'none', '&.Mui-disabled': { color: 'text.primary' } }}
    >
      {host}
    </Button>
  </Stack>
);
