import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useEffect, useState } from 'react';
import { AvatarUploadField, Button, TextInputField } from 'morvel-ui';
import { asTyped } from '~/core/forms/asTyped';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { useSaveForm } from '../../shell/useSaveForm';
import { longest, type ProfileLinks, type ProfileTexts, profileRules } from './profileForm';
import { SnsLinkList } from './SnsLinkList';
import { TextLinkList } from './TextLinkList';
import type { useConsoleMyProfileEdit } from './useConsoleMyProfileEdit';

type Presented = ViewProps<typeof useConsoleMyProfileEdit>;

interface ConsoleMyProfileFormProps extends Omit<Presented, 'state'>, Pick<Presented['state'], 'avatarUrl' | 'isSending'> {
  stored: { texts: ProfileTexts; links: ProfileLinks };
}

export function ConsoleMyProfileForm(props: ConsoleMyProfileFormProps) {
  const { stored, avatarUrl, isSending, onSubmitMyProfile, onClickAvatar } = props;
  const { t } = useTranslator('consoleMyProfileEdit');
  const { showMessage } = useMessage();
  // Only the lists that the artist has changed, so that a later answer of the server can still update the others.
  const [changed, setChanged] = useState<Partial<ProfileLinks>>({});
  const links = { ...stored.links, ...changed };
  const change = <Name extends keyof ProfileLinks>(name: Name) => {
    return (list: ProfileLinks[Name]) => setChanged((lists) => ({ ...lists, [name]: list }));
  };

  const { form, saving, submit } = useSaveForm<ProfileTexts>({
    schema: profileRules,
    stored: stored.texts,
    staysOpen: true,
    async save(values, { getValues, resetField }) {
      await onSubmitMyProfile(values, links);
      // Fields that were changed during the saving stay marked as changed.
      for (const [name, value] of Object.entries(values) as [keyof ProfileTexts, string | null][]) {
        if (getValues(name) === value) resetField(name, { defaultValue: name === 'avatarPath' ? null : value });
      }
      setChanged((lists) => (lists === changed ? {} : lists));
      showMessage(t('submitSuccess'), 'success');
    },
  });
  const { register, formState, setValue, trigger } = form;
  const { errors, isValid } = formState;

  // Shows at once what is wrong with the stored texts. The registration allows longer names than this form, and the disabled
  // button alone wouldn't say why.
  useEffect(() => void trigger(Object.keys(stored.texts) as (keyof ProfileTexts)[]), [trigger, stored]);

  async function choosePicture() {
    const image = await onClickAvatar();
    if (image) setValue('avatarPath', image.tmpPath, asTyped);
    return image;
  }

  const text = (name: 'displayName' | 'accountId') => ({
    ...register(name),
    t,
    error: errors[name],
    titleProps,
    textFieldProps: {
      placeholder: t(name === 'accountId' ? 'placeholderId' : 'placeholderName', { maxCharacters: longest[name] }),
    },
  });

  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <div>
          <Typography variant="h5" component="h2" sx={{ pb: 4 }}>
            {t('profileImage')}
          </Typography>
          <AvatarUploadField
            {...register('avatarPath')}
            t={t}
            error={errors.avatarPath}
            avatarProps={{ src: avatarUrl || undefined, sx: { width: 96, height: 96 } }}
            titleProps={{ color: 'primary.main', sx: { pt: 2 } }}
            onClick={choosePicture}
          />
        </div>
        <div>
          <TextInputField {...text('displayName')} autoComplete="nickname" />
        </div>
        <div>
          <TextInputField {...text('accountId')} autoComplete="off" inputProps={{ autoCapitalize: 'none' }} />
        </div>
        <SnsLinkList links={links.sns} onChange={change('sns')} />
        <TextLinkList links={links.textLink} onChange={change('textLink')} />
        <div>
          <TextInputField
            {...register('introduction')}
            t={t}
            error={errors.introduction}
            multiline
            rows={5}
            titleProps={{ ...titleProps, children: <IntroductionTitle /> }}
            textFieldProps={{ placeholder: t('placeholderDescription', { maxCharacters: longest.introduction }) }}
          />
        </div>
        <Button
          type="submit"
          size="large"
          loading={saving}
          disabled={!isValid || isSending}
          sx={{ alignSelf: 'center', width: 244 }}
        >
          {t('register')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}

const titleProps = { variant: 'h5', color: 'text.primary' } as const;

function IntroductionTitle() {
  const { t } = useTranslator('consoleMyProfileEdit');
  return (
    <>
      {t('introductionLabel')}
      <Typography variant="caption" component="span" sx={{ display: 'block', pt: 1, color: 'secondary.main' }}>
        {t('introductionNote')}
      </Typography>
    </>
  );
}
