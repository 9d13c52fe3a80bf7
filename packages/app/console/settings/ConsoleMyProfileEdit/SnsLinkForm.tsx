/*
 * Asks for the URL of one social service, whose icon stands at the start of the field. The type
 * serves only for that icon: the submit handler gets just the URL, and the caller joins the two.
 * The field starts empty, and the rules accept http and https addresses only.
 */
import InputAdornment from '@mui/material/InputAdornment';
import { TextInputField } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { LinkForm } from './LinkForm';
import { type SnsType, snsLinkRules } from './profileForm';
import { SnsIcon } from './SnsIcon';

interface SnsLinkFormProps {
  type: SnsType;
  onSubmit: (link: { url: string }) => void;
}

export function SnsLinkForm({ type, onSubmit }: SnsLinkFormProps) {
  const { t } = useTranslator('consoleMyProfileEdit');
  const { form, submit, button } = useSaveFormWhenValid<{ url: string }>({
    schema: snsLinkRules,
    defaultValues: { url: '' },
    // The handler returns nothing, so the async function provides the promise. An error thrown by
    // the handler becomes a rejection.
    save: async (link) => onSubmit(link),
  });
  const error = form.formState.errors.url;
  return (
    <LinkForm submit={submit} button={button}>
      <div>
        <TextInputField
          {...form.register('url')}
          t={t}
          type="url"
          error={error}
          autoFocus
          InputProps={{
            startAdornment: (
              <InputAdornment position="start">
                <SnsIcon type={type} />
              </InputAdornment>
            ),
          }}
          sx={underlined}
        />
      </div>
    </LinkForm>
  );
}

/** An underline in place of the outline. It turns red while there is an error. */
const underlined = {
  '& > .MuiOutlinedInput-root.MuiInputBase-root': { bgcolor: 'transparent', pl: 0 },
  '& .MuiOutlinedInput-notchedOutline': { borderWidth: '0 0 1px !important', borderRadius: 0 },
} as const;
