/*
 * Draws one step of the dashboard's tips as a card with an icon, a text and a button. A step that
 * is done turns to the hint colour, gains a tick, and has its button disabled and relabelled.
 */
import Badge from '@mui/material/Badge';
import Card from '@mui/material/Card';
import Typography from '@mui/material/Typography';
import { Button, Icons, wholeWords } from 'morvel-ui';
import type { ComponentType } from 'react';
import { useTranslator } from '~/locales/useTranslator';

interface TipCardProps {
  title: string;
  content: string;
  /** The artist has done this step. */
  isCleared: boolean;
  /**
   * The component is passed, not an element, because the card sets the icon's size and colour.
   */
  Icon: ComponentType<{ sx?: object }>;
  onClick: () => void;
}

export function TipCard({ title, content, isCleared, Icon, onClick }: TipCardProps) {
  const { t } = useTranslator('consoleHome');
  const color = isCleared ? 'text.hint' : 'text.primary';
  // The fixed width without shrinking makes the strip scroll instead of squeezing its cards. The
  // growing text pushes the button to the bottom, so buttons line up under texts of different
  // lengths.
  return (
    <Card
      elevation={0}
      sx={{ display: 'flex', flexDirection: 'column', flex: 'none', gap: 3, width: 200, p: 4, borderRadius: 1 }}
    >
      <Badge
        anchorOrigin={{ vertical: 'top', horizontal: 'left' }}
        badgeContent={isCleared && <Icons.Selected color="secondary" fontSize="small" />}
        sx={{ alignSelf: 'center' }}
      >
        <Icon sx={{ fontSize: 40, color }} />
      </Badge>
      <Typography variant="h6" component="h3" sx={{ color, ...wholeWords }}>
        {title}
      </Typography>
      <Typography variant="caption" component="p" sx={{ flex: 1, color }}>
        {content}
      </Typography>
      <Button color="secondary" fullWidth disabled={isCleared} onClick={onClick}>
        {t(isCleared ? 'clear' : 'create')}
      </Button>
    </Card>
  );
}
