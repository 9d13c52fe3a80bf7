import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';

interface ChoiceButtonsProps<Value> {
  choices: { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
}

/** Two ways to go, side by side; the present one is filled. */
export function ChoiceButtons<Value extends string | boolean>({ choices, value: chosen, onChange }: ChoiceButtonsProps<Value>) {
  return (
    <Stack direction="row" spacing={4}>
      {choices.map(({ value, label }) => (
        <Button
          key={label}
          variant={value === chosen ? 'contained' : 'outlined'}
          aria-pressed={value === chosen}
          // Chosen again, it would put the first number back in the place of a typed one.
          onClick={() => value !== chosen && onChange(value)}
          sx={{ flex: 1, minHeight: 40 }}
        >
          {label}
        </Button>
      ))}
    </Stack>
  );
}
