/*
 * Draws the theme's colours, text variants, paper elevations and spacing steps as samples. Colours
 * and variants come from the lists below, so adding an entry adds its sample. Values are given as
 * theme tokens, so the samples follow the active theme.
 */
import Box from '@mui/material/Box';
import Paper from '@mui/material/Paper';
import type { TypographyVariant } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Example } from '../Example';
import { localize, longText, longWord } from '../texts';

/**
 * Each key becomes a heading and each string a palette path for bgcolor, which is also printed as
 * the caption. Meanings crosses five names with three shades into 15 paths, starting with
 * primary.main, primary.light and primary.dark.
 */
const colors = {
  Ground: ['background.default', 'black', 'white', 'like.tap', 'bonus.main'],
  'Grey scale': ['50', '100', '200', '300', '400', '500', '600', '700', '800', '900'].map((step) => `grey.${step}`),
  Meanings: ['primary', 'secondary', 'error', 'info', 'warning'].flatMap((name) =>
    ['main', 'light', 'dark'].map((shade) => `${name}.${shade}`),
  ),
  Texts: ['primary', 'secondary', 'hint', 'disabled'].map((name) => `text.${name}`),
};

/**
 * The type makes the compiler reject a name that is not a typography variant.
 */
const variants: TypographyVariant[] = [
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'subtitle1',
  'subtitle2',
  'body1',
  'body2',
  'button',
  'caption',
  'overline',
];

export function Section() {
  // Text samples render as p whatever their variant, so h1 to h6 add no headings to the page. The
  // spacing bars have no content and get their width from left padding alone: step 0 is invisible,
  // and step 3 is three theme spacing units wide.
  return (
    <>
      {Object.entries(colors).map(([title, tokens]) => (
        <Example key={title} title={title}>
          {tokens.map((token) => (
            <Box key={token} sx={{ width: 88 }}>
              <Box sx={{ height: 32, bgcolor: token, border: 1, borderColor: 'grey.200' }} />
              <Typography variant="caption">{token}</Typography>
            </Box>
          ))}
        </Example>
      ))}
      <Example title="Typography" stacked>
        {variants.map((variant) => (
          <Typography key={variant} variant={variant} component="p" sx={{ pb: 2 }}>
            {variant} {localize('今夜、会いに行きます。', 'We are coming to see you tonight.')}
          </Typography>
        ))}
        <Typography variant="body2">{longText}</Typography>
        <Typography variant="body2" sx={{ overflowWrap: 'anywhere' }}>
          {longWord}
        </Typography>
      </Example>
      <Example title="Surfaces">
        {[0, 1, 2, 3, 4, 5, 6, 7].map((elevation) => (
          <Paper key={elevation} elevation={elevation} sx={{ p: 4 }}>
            {elevation}
          </Paper>
        ))}
        <Paper variant="outlined" sx={{ p: 4 }}>
          outlined
        </Paper>
      </Example>
      <Example title="Spacing" stacked>
        {Array.from({ length: 10 }, (_, step) => (
          <Box key={step} sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
            <Typography variant="caption" sx={{ width: 16 }}>
              {step}
            </Typography>
            <Box sx={{ height: 12, pl: step, bgcolor: 'secondary.main' }} />
          </Box>
        ))}
      </Example>
    </>
  );
}
