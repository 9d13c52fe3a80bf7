import Box from '@mui/material/Box';
import { balancedText } from '../themes/balancedText';

/** For texts with line breaks: renders each line as a block, or browsers wouldn't balance it. */
export const EvenLines = ({ text }: { text: string }) =>
  text.split(/ *\n */).map((line) => (
    <Box key={line} component="span" sx={{ display: 'block', ...balancedText }}>
      {line}
    </Box>
  ));
