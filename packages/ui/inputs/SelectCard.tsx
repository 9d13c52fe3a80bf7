/*
 * Shows a title and an optional subtitle on a card that can be clicked as a whole. The variant
 * decides the background and which icon button lies in the corner, if any. Each click hands the
 * value from content back to the matching callback, so a list of cards can share its handlers.
 */
import Card from '@mui/material/Card';
import CardActionArea from '@mui/material/CardActionArea';
import CardHeader from '@mui/material/CardHeader';
import type { ReactNode } from 'react';
import { Close } from './icon-buttons/Close';
import { Select } from './icon-buttons/Select';

interface SelectCardProps<Value> {
  /**
   * "default" has no corner button, "selecting" offers the check and "selected" the cross; the
   * last two share the tinted background.
   */
  variant: 'default' | 'selecting' | 'selected';
  content: { value: Value; label: { main: ReactNode; sub?: ReactNode } };
  onClickCard?: (value: Value) => void;
  onClickSelectIcon?: (value: Value) => void;
  onClickCloseIcon?: (value: Value) => void;
}

/**
 * Measured from the card, which is positioned relative for this purpose.
 */
const corner = { position: 'absolute', top: 8, right: 8 } as const;
const selectIconSx = { ...corner, svg: { color: 'inherit' } };
/**
 * The variable is set on the card, so this style works only inside it.
 */
const closeIconSx = { ...corner, svg: { color: 'var(--card-text)' } };

export function SelectCard<Value>(props: SelectCardProps<Value>) {
  const { variant, content, onClickCard, onClickSelectIcon, onClickCloseIcon } = props;
  const { value, label } = content;

  // The corner buttons are siblings of the action area, not children, so a click on them doesn't
  // also call onClickCard.
  return (
    <Card
      elevation={2}
      sx={{
        position: 'relative',
        borderRadius: 1,
        width: { xs: 295, md: 496 },
        maxWidth: '100%',
        bgcolor: variant === 'default' ? 'common.white' : 'primary.light',
        backgroundImage: 'none',
        // The background is light in both modes, while dark mode reverses the grey scale.
        '--card-text': ({ palette }) => palette.grey[palette.mode === 'dark' ? 50 : 900],
      }}
    >
      <CardActionArea onClick={() => onClickCard?.(value)}>
        <CardHeader
          title={label.main}
          subheader={label.sub}
          slotProps={{
            title: { variant: 'h4', sx: { color: 'var(--card-text)' } },
            subheader: { variant: 'body2', sx: { mt: 1, color: 'var(--card-text)' } },
          }}
          sx={{ boxSizing: 'border-box', px: { xs: 4, md: 7 }, py: { xs: 3, md: 4 }, minHeight: { xs: 72, md: 88 } }}
        />
      </CardActionArea>
      {variant === 'selecting' && <Select color="primary" sx={selectIconSx} onClick={() => onClickSelectIcon?.(value)} />}
      {variant === 'selected' && <Close sx={closeIconSx} onClick={() => onClickCloseIcon?.(value)} />}
    </Card>
  );
}
