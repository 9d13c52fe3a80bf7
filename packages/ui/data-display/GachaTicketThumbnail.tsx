import Box from '@mui/material/Box';

/** A gacha ticket's image, as large as the box around it allows. Decoration, since the ticket's name stands beside it. */
export function GachaTicketThumbnail({ src }: { src?: string }) {
  // Browsers draw a frame around an image without `src`.
  return src ? (
    <Box component="img" src={src} alt="" sx={{ ...whole, objectFit: 'contain' }} />
  ) : (
    <Box component="span" sx={whole} />
  );
}

const whole = { display: 'block', width: '100%', height: '100%' } as const;
