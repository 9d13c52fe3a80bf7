import { TextInputField } from 'morvel-ui';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useTranslator } from '~/locales/useTranslator';
import { LinkForm } from './LinkForm';
import { type TextLink, textLinkRules } from './profileForm';

export function TextLinkForm({ onSubmit }: { onSubmit: (link: TextLink) => void }) {
  const { t } = useTranslator('consoleMyProfileEdit');
  const form = useSchemaForm<TextLink>({ schema: textLinkRules, defaultValues: { content: '', uri: '' } });
  const field = (name: keyof TextLink) => ({
    ...form.register(name),
    t,
    error: form.formState.errors[name],
    titleProps: { variant: 'h5', color: 'text.primary' } as const,
  });
  return (
    <LinkForm form={form} onSubmit={onSubmit}>
      <div>
        <TextInputField {...field('content')} autoFocus />
      </div>
      <div>
        <TextInputField {...field('uri')} type="url" />
      </div>
    </LinkForm>
  );
}
