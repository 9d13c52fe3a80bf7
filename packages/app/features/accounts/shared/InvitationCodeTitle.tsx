/*
 * Puts a note in parentheses and small print after a title.
 */
import Typography from '@mui/material/Typography';

export const InvitationCodeTitle = ({ title, note }: { title: string; note: string }) => (
  <>
    {title} <Typography variant="caption">({note})</Typography>
  </>
);
