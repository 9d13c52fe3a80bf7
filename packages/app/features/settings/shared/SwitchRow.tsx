/*
 * Lays out one settings row: a label, optional help next to it, and a switch pushed to the far
 * end. The row keeps no on/off state; the parent passes `checked` and is handed the opposite value
 * when the switch is used.
 */
import ListItem from '@mui/material/ListItem';
import Typography from '@mui/material/Typography';
import { Switch } from 'morvel-ui';
import { type ReactNode, useId } from 'react';

interface SwitchRowProps {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** Beside the label. */
  help?: ReactNode;
}

/** A setting that is on or off. */
export function SwitchRow({ label, checked, onChange, help }: SwitchRowProps) {
  // Ties the label to this row's own switch, even with many rows on a page.
  const id = useId();
  return (
    <ListItem divider sx={{ minHeight: { xs: 52, md: 56 }, px: { xs: 6, md: 7 }, py: 2 }}>
      <Typography component="label" htmlFor={id} variant="body1">
        {label}
      </Typography>
      {help}
      <Switch id={id} checked={checked} onChange={() => onChange(!checked)} sx={{ ml: 'auto', flexShrink: 0 }} />
    </ListItem>
  );
}
