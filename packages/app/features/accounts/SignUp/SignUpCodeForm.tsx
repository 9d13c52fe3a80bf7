import { Button, TextInputField } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { translateLabel } from '~/core/forms/translateLabel';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

const { artistId, modules } = EnvironmentConfig;

interface SignUpCodeFormProps {
  verifyEmailSending: boolean;
  onSubmitMailAuth: (values: { code: string }) => Promise<string | null>;
  onResendAuthMail: () => void;
}

export function SignUpCodeForm({ verifyEmailSending, onSubmitMailAuth, onResendAuthMail }: SignUpCodeFormProps) {
  const { t } = useTranslator('mailAuth');
  const { router, routerPages, generatePath } = useRouter();
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm({
    schema: (joi) => ({ code: joi.string().length(6).label(translateLabel('signUp.code')) }),
    defaultValues: { code: '' },
  });

  const [verify, busy] = useOneAtATime(async (values: { code: string }) => {
    const cameFrom = await onSubmitMailAuth(values);
    const home = artistId ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;
    router.push(modules.tutorial ? routerPages.Tutorial : (cameFrom ?? home));
  });

  return (
    <FormContainer onSubmit={handleSubmit((values) => verify(values).catch(showError))}>
      <ContentContainer>
        <TextInputField
          t={t}
          autoComplete="one-time-code"
          inputProps={{ inputMode: 'numeric' }}
          titleProps={{ sx: { display: 'none' }, children: t('codePlaceholder') }}
          error={formState.errors.code}
          {...register('code')}
        />
      </ContentContainer>
      <ContentContainer sx={{ textAlign: 'center', py: 5 }}>
        <Button type="submit" size="large" loading={busy} sx={{ width: 244 }}>
          {t('submit')}
        </Button>
      </ContentContainer>
      <ContentContainer sx={{ textAlign: 'right' }}>
        <Button variant="text" size="small" loading={verifyEmailSending} onClick={onResendAuthMail}>
          {t('resend')}
        </Button>
      </ContentContainer>
    </FormContainer>
  );
}
