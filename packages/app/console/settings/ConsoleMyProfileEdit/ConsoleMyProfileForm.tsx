/*
 * Renders the profile form and ties its fields to one form state. The text fields are registered
 * as inputs, while the avatar path and both link lists are written with setValue, since their
 * values come from an upload or a dialog. Links that are added or removed here stay in the form
 * state and reach the server only when the whole form is submitted.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { AvatarUploadField, Button, TextInputField } from 'morvel-ui';
import { useEffect } from 'react';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { useSaveFormWhenValid } from '../../shell/useSaveFormWhenValid';
import { type ConsoleProfile, maxLengths, profileRules } from './profileForm';
import { SnsLinkList } from './SnsLinkList';
import { TextLinkList } from './TextLinkList';
import type { useConsoleMyProfileEdit } from './useConsoleMyProfileEdit';

type ScreenProps = ViewProps<typeof useConsoleMyProfileEdit>;

/**
 * The template spreads the state, so the wrapper is left out and the two needed fields are picked.
 * The record is declared separately because it must be present here, whereas the hook can still be
 * waiting for it.
 */
interface ConsoleMyProfileFormProps extends Omit<ScreenProps, 'state'>, Pick<ScreenProps['state'], 'avatarUrl' | 'isSending'> {
  record: StoredRecord<ConsoleProfile>;
}

export function ConsoleMyProfileForm(props: ConsoleMyProfileFormProps) {
  const { record, avatarUrl, isSending, onSubmitMyProfile, onClickAvatar } = props;
  const { t } = useTranslator('consoleMyProfileEdit');
  const { showMessage } = useMessage();
  const { form, submit, button } = useSaveFormWhenValid<ConsoleProfile>({
    schema: profileRules,
    record,
    staysOpen: true,
    async save(values) {
      // Must be awaited before the message: if a request fails, the rejection leaves this function
      // here, and no success is announced for a profile that was saved in part or not at all.
      await onSubmitMyProfile(values);
      showMessage(t('submitSuccess'), 'success');
    },
  });
  const { control, register, formState, setValue, trigger } = form;
  const { errors } = formState;
  // The two lists aren't registered inputs. This subscription renders them again with the new
  // arrays after setValue.
  const [sns, textLink] = useWatch({ control, name: ['sns', 'textLink'] });

  // Shows at once what is wrong with the stored texts. The registration allows longer names than this form, and the disabled
  // button alone wouldn't say why.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, or it would remove the errors that the server has sent
  useEffect(() => void trigger(Object.keys(record.stored) as (keyof ConsoleProfile)[]), [trigger]);

  async function chooseAvatar() {
    const image = await onClickAvatar();
    // The form takes just the path of the upload. Without an image the earlier value stays, which
    // is null as long as none has been chosen.
    if (image) setValue('avatarPath', image.tmpPath, asUserInput);
    return image;
  }

  // Props that the two single-line fields share. The placeholder names the same limit that the
  // rules check: 20 characters for accountId, 15 for displayName.
  const text = (name: 'displayName' | 'accountId') => ({
    ...register(name),
    t,
    error: errors[name],
    titleProps,
    textFieldProps: {
      placeholder: t(name === 'accountId' ? 'placeholderId' : 'placeholderName', { maxCharacters: maxLengths[name] }),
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
            onClick={chooseAvatar}
            isSending={isSending}
          />
        </div>
        <div>
          <TextInputField {...text('displayName')} autoComplete="nickname" />
        </div>
        <div>
          <TextInputField {...text('accountId')} autoComplete="off" inputProps={{ autoCapitalize: 'none' }} />
        </div>
        <SnsLinkList links={sns} onChange={(links) => setValue('sns', links, asUserInput)} />
        <TextLinkList links={textLink} onChange={(links) => setValue('textLink', links, asUserInput)} />
        <div>
          <TextInputField
            {...register('introduction')}
            t={t}
            error={errors.introduction}
            multiline
            rows={5}
            titleProps={{ ...titleProps, children: <IntroductionTitle /> }}
            textFieldProps={{ placeholder: t('placeholderDescription', { maxCharacters: maxLengths.introduction }) }}
          />
        </div>
        <Button {...button} size="large" disabled={isSending} sx={{ alignSelf: 'center', width: 244 }}>
          {t('register')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}

/**
 * Can stand below the component that uses it, since it is read during rendering, after the module
 * has been evaluated.
 */
const titleProps = { variant: 'h5', color: 'text.primary' } as const;

/**
 * The note is a span displayed as a block: it gets a line of its own and may still stand inside a
 * heading or label.
 */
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
