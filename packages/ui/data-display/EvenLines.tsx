import Box from '@mui/material/Box';
import { balancedText } from '../themes/balancedText';

/** A text of the application's own that has line breaks: browsers balance it only if each of its lines is a block. */
export const EvenLines = ({ text }: { text: string }) =>
  text.split(/ *\n */).map((line) => (
    <Box key={line} component="span" sx={{ display: 'block', ...balancedText }}>
      {line}
    </Box>
  ));
