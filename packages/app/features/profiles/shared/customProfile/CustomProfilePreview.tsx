/*
 * Shows the selected item's image, or a title and description if there is no address. Both forms
 * are 400 high, so the grid below doesn't move when the choice changes.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';

interface CustomProfilePreviewProps {
  uri?: string;
  /** Both are shown in place of the image while no item is chosen. */
  title: string;
  description: string;
}

export function CustomProfilePreview({ uri, title, description }: CustomProfilePreviewProps) {
  // `JSON.stringify` puts the address in quotes, so that a space or bracket in it doesn't break
  // the `url()`.
  if (uri) return <Box sx={{ height: 400, background: `url(${JSON.stringify(uri)}) center / cover no-repeat` }} />;
  return (
    <Stack spacing={3} sx={{ alignItems: 'center', justifyContent: 'center', height: 400, bgcolor: 'grey.50' }}>
      <Typography variant="h5" component="p">
        {title}
      </Typography>
      <Typography sx={{ textAlign: 'center', whiteSpace: 'pre-line' }}>{description}</Typography>
    </Stack>
  );
}
