import IconButton from '@mui/material/IconButton';
import InputAdornment from '@mui/material/InputAdornment';
import { Icons, TextInputField } from 'morvel-ui';
import { type ComponentProps, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/** A password field with a button that shows what is typed. */
export function PasswordInputField({ textFieldProps, ...props }: ComponentProps<typeof TextInputField>) {
  const { t } = useTranslator();
  const [shown, setShown] = useState(false);

  const showButton = (
    <InputAdornment position="end">
      <IconButton edge="end" aria-label={t('showPassword')} aria-pressed={shown} onClick={() => setShown(!shown)}>
        {shown ? <Icons.Display /> : <Icons.Hide />}
      </IconButton>
    </InputAdornment>
  );
  return (
    <TextInputField
      {...props}
      type={shown ? 'text' : 'password'}
      // Older iPhones would begin a password that is shown with a capital, and correct it.
      inputProps={{ autoCapitalize: 'none', autoCorrect: 'off' }}
      textFieldProps={{ ...textFieldProps, InputProps: { endAdornment: showButton, sx: roomForHint } }}
    />
  );
}

/** The button has a margin of its own. With another one, narrow phones would cut off the longest hint. */
const roomForHint = { '& > input': { pr: 0 } } as const;
