import Box from '@mui/material/Box';

/** A gacha ticket's picture, as large as the box around it allows. Decoration, since the ticket's name stands beside it. */
export function GachaTicketThumbnail({ src }: { src?: string }) {
  return (
    <Box
      component="img"
      src={src || undefined}
      alt=""
      sx={{ display: 'block', width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
