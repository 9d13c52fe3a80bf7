/*
 * Shows the components of `morvel-ui` that display something: pictures, numbers, tags, icons, file
 * tiles, dividers and layout. There is no state; `Section` renders fixed data, and the few
 * handlers do nothing. Pictures come from `picture`, so no image server is needed, and the long
 * texts show how a component copes with more than it has room for.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import {
  DataBox,
  Divider,
  EmphasizedNumber,
  Fade,
  GachaTicketThumbnail,
  Image,
  ItemImageArea,
  ItemImageAreaSkeleton,
  Layout,
  MaterialArea,
  PointDisplay,
  SerialNumber,
  SnsIcons,
  Tag,
} from 'morvel-ui';
import { Example } from '../Example';
import { picture } from '../pictures';
import { localize, longText, longWord } from '../texts';

/**
 * Drawn once and used by nearly all the examples. At 250 by 400 it is upright, and the 125 by 200
 * boxes in the `MaterialArea` example have the same proportions.
 */
const card = picture(250, 400);
const title = localize('夕暮れのカード', 'Sunset card');
/**
 * The order matters: the skeleton example takes the first five, `xx-small` to `medium`, so an
 * entry put in before those changes what it shows. `as const` keeps the literal names that the
 * `size` prop is checked against.
 */
const sizes = [
  'xx-small',
  'x-small',
  'small',
  'medium-small',
  'medium',
  'large',
  'large-square',
  'x-large-square',
  'x-large',
  'xx-large',
] as const;

/**
 * Handed to the layout as a component, not as an element. It stands outside `Section` so that it
 * stays the same component from render to render; defined inside, it would be a new type each time
 * and React would mount it afresh.
 */
function BottomBar() {
  return <Box sx={{ p: 4, bgcolor: 'grey.50' }}>{localize('いつも見えています', 'Always in view')}</Box>;
}

/**
 * `ItemImageArea` is shown with an `href`, with an `onClick` and with neither, since these decide
 * between link, button and plain picture; the empty handler is there only to get the button.
 * `noItem` appears with and without a source, as a card that isn't owned may have a picture or
 * none. `Fade` likewise comes twice: left to itself, and with `in` given, which makes it appear at
 * once.
 */
export function Section() {
  // Some examples need a box around the component. `GachaTicketThumbnail` gets one of 36 by 32
  // with a picture twice that size, which keeps it sharp on dense screens. The vertical `Divider`
  // stands in a flex row because `flexItem` takes its height from there. The text in the
  // fixed-bottom layout has `tabIndex={0}`, so the keyboard can reach it and scroll the part
  // around it.
  return (
    <>
      <Example title="ItemImageArea">
        {sizes.map((size) => (
          <ItemImageArea key={size} size={size} src={card} alt={`${title} ${size}`} />
        ))}
      </Example>
      <Example title="ItemImageArea, a link, a button, not owned, without a picture">
        <ItemImageArea src={card} alt={title} href="/gallery.html?section=displays" />
        <ItemImageArea src={card} alt={title} onClick={() => undefined} />
        <ItemImageArea src={card} alt={title} noItem />
        <ItemImageArea noItem size="small" />
      </Example>
      <Example title="ItemImageArea, full width" stacked>
        <ItemImageArea src={card} alt={title} fullWidth />
      </Example>
      <Example title="ItemImageAreaSkeleton">
        {sizes.slice(0, 5).map((size) => (
          <ItemImageAreaSkeleton key={size} size={size} />
        ))}
      </Example>
      <Example title="PointDisplay">
        <PointDisplay point="1,200" size="small" />
        <PointDisplay point="1,200" />
        <PointDisplay point="1,200" size="large" />
        <PointDisplay point="1,200" size="large" custom={{ fontSize: 'xSmall', variant: 'caption', spacing: 0 }} />
      </Example>
      <Example title="EmphasizedNumber">
        {(['h1', 'h2', 'h3', 'h4', 'h5', 'subtitle1', 'body2'] as const).map((variant) => (
          <EmphasizedNumber key={variant} variant={variant}>
            ¥12,300
          </EmphasizedNumber>
        ))}
        <EmphasizedNumber variant="h4" color="secondary">
          +3
        </EmphasizedNumber>
      </Example>
      <Example title="SerialNumber and Tag">
        <SerialNumber label="#00042" />
        <SerialNumber label="#00042" color="primary" />
        {(['default', 'primary', 'secondary', 'error'] as const).map((color) => (
          <Tag key={color} label={localize('限定', 'Limited')} color={color} />
        ))}
      </Example>
      <Example title="SnsIcons">
        {Object.entries(SnsIcons).map(([name, Icon]) => (
          <Box key={name} sx={{ textAlign: 'center' }}>
            <Icon fontSize="small" sx={{ color: 'grey.700' }} /> <Icon fontSize="large" sx={{ color: 'grey.700' }} />
            <Typography variant="caption" component="div">
              {name}
            </Typography>
          </Box>
        ))}
      </Example>
      <Example title="MaterialArea">
        <MaterialArea type="image" resource={{ imageUrl: card }} sx={{ width: 125, height: 200 }} />
        <MaterialArea type="image" resource={{ imageUrl: card }} sx={{ width: 125, height: 200 }} disabled />
        <MaterialArea type="audio" resource={{ resourceName: 'rehearsal.mp3' }} />
        <MaterialArea type="video" resource={{ resourceName: longText }} />
        <MaterialArea type="pdf" resource={{ resourceName: `${longWord}.pdf` }} disabled />
      </Example>
      <Example title="Image and GachaTicketThumbnail">
        <Image src={picture(120, 80)} width={120} height={80} alt={title} />
        <Box sx={{ width: 36, height: 32 }}>
          <GachaTicketThumbnail src={picture(72, 64)} />
        </Box>
      </Example>
      <Example title="Divider" stacked>
        <Divider />
        <Box sx={{ display: 'flex', gap: 3, py: 3 }}>
          {localize('左', 'left')}
          <Divider orientation="vertical" flexItem />
          {localize('右', 'right')}
        </Box>
        <Divider sx={{ mx: 5 }} />
        <Divider sx={{ py: 2 }}>{localize('または', 'or')}</Divider>
      </Example>
      <Example title="Fade" stacked>
        <Fade>{localize('初めて見えたときに現れます', 'Appears when first seen')}</Fade>
        <Fade in timeout={225}>
          {localize('すぐに現れます', 'Appears at once')}
        </Fade>
      </Example>
      <Example title="Layout.ContainerWithFixedBottomItem" stacked>
        <Box sx={{ height: 200 }}>
          <Layout.ContainerWithFixedBottomItem BottomItem={BottomBar} sx={{ p: 4 }}>
            <Typography tabIndex={0}>{[longText, longText, longText].join('\n')}</Typography>
          </Layout.ContainerWithFixedBottomItem>
        </Box>
      </Example>
      <Example title="DataBox" stacked>
        <DataBox
          main={{ title: localize('今月の売上', 'Revenue this month'), value: '¥1,234,500' }}
          subs={[
            { title: localize('ガチャ', 'Gachas'), value: '¥1,000,000' },
            { title: longText, value: '¥234,500' },
          ]}
        />
      </Example>
    </>
  );
}
