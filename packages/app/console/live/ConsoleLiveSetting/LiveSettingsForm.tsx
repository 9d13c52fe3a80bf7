/*
 * Lets the artist choose the options for a stream and passes them on when they are saved. Saving
 * goes straight to `onSave`, unless the stream is to be shared on Twitter and no account is
 * connected. Then a dialog asks first, and its button links the account before it saves.
 */
import Stack from '@mui/material/Stack';
import { Button, InformationModal, ToggleInputField } from 'morvel-ui';
import { useEffect, useState } from 'react';
import { translateLabel } from '~/core/forms/translateLabel';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import type { LiveStartOptions } from './LiveStartOptions';

interface LiveSettingsFormProps {
  savedSettings: LiveStartOptions;
  isConnectedTwitter: boolean;
  onSave: (options: LiveStartOptions) => void;
  onConnectTwitter: (options: LiveStartOptions) => Promise<unknown>;
}

/**
 * Each name is both a form field and the start of its translation keys: `isPremium` leads to
 * `isPremiumLabel` and `isPremiumDesc`. A new option needs both texts, besides an entry in the
 * schema.
 */
const fields = ['withTwitter', 'isPremium'] as const;

/** Options for starting a stream. */
export function LiveSettingsForm({ savedSettings, isConnectedTwitter, onSave, onConnectTwitter }: LiveSettingsFormProps) {
  const { t } = useTranslator('consoleLiveSetting');
  const { showError } = useMessage();
  const [asksForTwitter, setAsksForTwitter] = useState(false);
  const { withTwitter, isPremium } = savedSettings;
  const form = useSchemaForm<LiveStartOptions>({
    schema: (joi) => ({
      withTwitter: joi.boolean().label(translateLabel('consoleLiveSetting.withTwitter')),
      isPremium: joi.boolean().label(translateLabel('consoleLiveSetting.isPremium')),
    }),
    defaultValues: savedSettings,
  });
  const { reset } = form;
  // The form reads its default values only once, so settings that change later have to be put in
  // by a reset. Depending on the two values rather than on the object keeps unsaved choices when a
  // render merely brings a new object with equal settings.
  useEffect(() => reset({ withTwitter, isPremium }), [reset, withTwitter, isPremium]);

  // With `withTwitter` on and no account connected, this only opens the dialog: nothing is saved
  // yet, and closing the dialog leaves the choices in the form.
  const save = form.handleSubmit((options) => {
    if (options.withTwitter && !isConnectedTwitter) setAsksForTwitter(true);
    else onSave(options);
  });
  // Goes through `handleSubmit` again, so the options are validated and the dialog's button shows
  // as loading until linking is over.
  const linkAndSave = form.handleSubmit(async (options) => {
    await onConnectTwitter(options).catch(showError);
    setAsksForTwitter(false);
    onSave(options);
  });

  return (
    <Stack component="form" noValidate onSubmit={save} sx={{ p: 6, pt: 7 }}>
      {fields.map((name) => (
        <ToggleInputField
          key={name}
          {...form.register(name)}
          content={{ title: t(`${name}Label`), description: t(`${name}Desc`) }}
        />
      ))}
      <Button type="submit" size="large" loading={form.formState.isSubmitting} sx={{ alignSelf: 'center', minWidth: 212 }}>
        {t('saveSettings')}
      </Button>
      <InformationModal
        open={asksForTwitter}
        onClose={() => setAsksForTwitter(false)}
        disableEnforceFocus
        title={t('twitterIntegrationModalTitle')}
        content={t('twitterIntegrationModalDesc')}
        cancelText={t('close')}
        buttons={
          <Button size="large" loading={form.formState.isSubmitting} onClick={() => linkAndSave()} sx={{ minWidth: 212 }}>
            {t('linkTwitter')}
          </Button>
        }
      />
    </Stack>
  );
}
