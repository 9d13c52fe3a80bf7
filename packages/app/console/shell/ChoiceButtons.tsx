import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';

interface ChoiceButtonsProps<Value> {
  choices: { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
}

/** Buttons side by side, of which one is chosen. */
export function ChoiceButtons<Value extends string | boolean>({ choices, value: chosen, onChange }: ChoiceButtonsProps<Value>) {
  return (
    <Stack direction="row" spacing={4}>
      {choices.map(({ value, label }) => (
        <Button
          key={label}
          variant={value === chosen ? 'contained' : 'outlined'}
          aria-pressed={value === chosen}
          // A second tap on the chosen button must change nothing: it would replace a typed number with the default.
          onClick={() => value !== chosen && onChange(value)}
          sx={{ flex: 1, minHeight: 40 }}
        >
          {label}
        </Button>
      ))}
    </Stack>
  );
}
