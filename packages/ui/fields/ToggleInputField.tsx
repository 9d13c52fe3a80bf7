/*
 * Lays out a title and a switch in one row, with an optional description below. The title is a
 * label bound to the switch by id, so the id has to reach both. When `readOnly` is set, the change
 * handler is withheld and clicks are cancelled.
 */
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type ReactNode, useId } from 'react';
import { Switch, type SwitchProps } from '../inputs/Switch';

interface ToggleInputFieldProps extends Omit<SwitchProps, 'content' | 'sx'> {
  content: { title: ReactNode; description?: ReactNode };
  sx?: SxProps<Theme>;
}

/** A switch behind its title; a tap on the title switches too. */
export function ToggleInputField({ content, sx = [], onChange, ...rest }: ToggleInputFieldProps) {
  const generatedId = useId();
  // The generated id steps in only if the caller gave none.
  const id = rest.id ?? generatedId;
  // A description given as a string gets the caption style; another node is rendered as it is and
  // brings its own.
  const { title, description } = content;

  return (
    <Stack sx={[{ px: 2, pb: 7 }, sx].flat()}>
      <Stack direction="row" sx={{ alignItems: 'center' }}>
        <Typography variant="h5" component="label" htmlFor={id} sx={{ flex: 1 }}>
          {title}
        </Typography>
        <Switch
          {...rest}
          id={id}
          onChange={rest.readOnly ? undefined : onChange}
          // Browsers know no read-only checkbox: without this, a tap would still switch it.
          onClick={rest.readOnly ? (event) => event.preventDefault() : rest.onClick}
        />
      </Stack>
      {typeof description === 'string' ? (
        <Typography variant="caption" component="p" sx={{ pt: 3, color: 'text.secondary' }}>
          {description}
        </Typography>
      ) : (
        description
      )}
    </Stack>
  );
}
