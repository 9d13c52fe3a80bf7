/*
 * Shows the icons of morvel-ui: the whole set with names, then sizes, colours and the variants
 * that some icons have through props of their own. Like the icon buttons, the set comes from the
 * exported object, so new icons appear and are counted by themselves.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { Example } from '../Example';

/**
 * The names serve as React keys and captions, and being property names they can't repeat.
 */
const all = Object.entries(Icons);

/**
 * Named sizes and colours go through the icon's own props. The last icon in both rows uses sx
 * instead, for a value outside those names: a size of 80 and the theme colour like.tap.
 */
export function Section() {
  return (
    <>
      <Example title={`Icons, all ${all.length}`} stacked>
        <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, minmax(80px, 1fr))', rowGap: 4 }}>
          {all.map(([name, Icon]) => (
            <Box key={name} sx={{ textAlign: 'center' }}>
              <Icon />
              <Typography variant="overline" sx={{ display: 'block', fontWeight: 'normal' }}>
                {name}
              </Typography>
            </Box>
          ))}
        </Box>
      </Example>
      <Example title="Icons, sizes">
        {(['xSmall', 'small', 'medium', 'large', 'xLarge'] as const).map((size) => (
          <Icons.Gacha key={size} fontSize={size} />
        ))}
        <Icons.Gacha sx={{ fontSize: 80 }} />
      </Example>
      <Example title="Icons, colours">
        {(['default', 'primary', 'secondary', 'error', 'warning', 'info', 'disabled'] as const).map((color) => (
          <Icons.Notice key={color} color={color} />
        ))}
        <Icons.Notice sx={{ color: 'like.tap' }} />
      </Example>
      <Example title="Icons, forms of their own">
        <Icons.Like />
        <Icons.Like filled />
        <Icons.Like liked />
        <Icons.Nft />
        <Icons.Nft filledColor />
        <Icons.Point />
        <Icons.Point unique />
        <Icons.Twitter />
        <Icons.Twitter color="disabled" />
        <Icons.TradeArrow status="in_progress" />
        <Icons.TradeArrow status="broken_off" />
      </Example>
    </>
  );
}
