/*
 * Stacks an icon, an optional badge and a label inside a text button. What a caller passes beyond
 * these, such as href, onClick or disabled, goes on to the Button.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import type { ComponentProps, ComponentType, ReactNode } from 'react';

/**
 * The spread comes before variant and color, so these two stay fixed. The caller's sx is added
 * last and wins over the defaults, whether it is one object or an array.
 */
interface ItemActionButtonProps extends Omit<ComponentProps<typeof Button>, 'children' | 'color'> {
  icon?: ComponentType<{ color?: 'inherit' }>;
  label: ReactNode;
  labelVariant?: 'overline' | 'body2';
  /**
   * Used only while the button is enabled; when disabled, the label turns to text.disabled
   * whatever is set here.
   */
  labelColor?: string;
  /** Over the icon's corner. */
  badge?: ReactNode;
}

/** A button with an icon and a label below. */
export function ItemActionButton({
  icon: Icon,
  label,
  labelVariant = 'overline',
  labelColor,
  badge,
  ...button
}: ItemActionButtonProps) {
  return (
    <Button
      {...button}
      variant="text"
      color="inherit"
      sx={[
        {
          minWidth: 44,
          px: 1,
          py: 0,
          color: 'text.secondary',
          '&.Mui-disabled': { color: 'text.disabled', bgcolor: 'transparent' },
        },
        button.sx ?? [],
      ].flat()}
    >
      <Stack sx={{ position: 'relative', alignItems: 'center' }}>
        {Icon && <Icon color="inherit" />}
        {badge}
        <Typography
          variant={labelVariant}
          sx={{ lineHeight: 1.3, color: button.disabled ? 'text.disabled' : (labelColor ?? 'text.hint') }}
        >
          {label}
        </Typography>
      </Stack>
    </Button>
  );
}
