/*
 * Asks for the title and the address of one link and hands both to the caller. The two fields get
 * their common props from one helper. The rules allow a title of up to 20 characters and an
 * address whose scheme is among the openable ones.
 */
import { TextInputField } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { LinkForm } from './LinkForm';
import { type TextLink, textLinkRules } from './profileForm';

export function TextLinkForm({ onSubmit }: { onSubmit: (link: TextLink) => void }) {
  const { t } = useTranslator('consoleMyProfileEdit');
  const { form, submit, button } = useSaveFormWhenValid<TextLink>({
    schema: textLinkRules,
    defaultValues: { content: '', uri: '' },
    save: async (link) => onSubmit(link),
  });
  const field = (name: keyof TextLink) => ({
    ...form.register(name),
    t,
    error: form.formState.errors[name],
    titleProps: { variant: 'h5', color: 'text.primary' } as const,
  });
  return (
    <LinkForm submit={submit} button={button}>
      <div>
        <TextInputField {...field('content')} autoFocus />
      </div>
      <div>
        <TextInputField {...field('uri')} type="url" />
      </div>
    </LinkForm>
  );
}
