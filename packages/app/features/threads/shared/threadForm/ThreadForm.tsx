/*
 * Lays out the fields of a thread: picture, name, description, category and, where it applies, the
 * switch for members. The values live in the form object that the caller passes in. The two text
 * fields register themselves with it, while the other fields are watched here and written back
 * through one setter. Submitting is left to the caller's handler.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { TextInputField } from 'morvel-ui';
import type { FormEventHandler } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useTranslator } from '~/locales/useTranslator';
import { MembersOnlySwitch } from './MembersOnlySwitch';
import { ThreadCategoryTags } from './ThreadCategoryTags';
import { ThreadThumbnailPicker } from './ThreadThumbnailPicker';
import type { ThreadFormValues } from './threadFormValues';

interface ThreadFormProps {
  /** The submit button is outside the form, and refers to it by this id. */
  id: string;
  form: UseFormReturn<ThreadFormValues>;
  userId: string | undefined;
  hasMembersOnlySwitch: boolean;
  isStored: boolean;
  onSubmit: FormEventHandler;
}

export function ThreadForm({ id, form, userId, hasMembersOnlySwitch, isStored, onSubmit }: ThreadFormProps) {
  const { t } = useTranslator('threadCreate');
  const { register, formState } = form;
  const { errors, defaultValues } = formState;
  // Watching makes the component render again when one of these three changes, which the picker,
  // the tags and the switch need to show the new value. The result has the order of the names
  // asked for.
  const [thumbnail, category, isPremium] = form.watch(['thumbnail', 'category', 'isPremium']);

  // setValue by itself neither marks a field as changed nor checks it. Both options are set so
  // that isValid and the dirty state follow these fields just as they follow typed text. The cast
  // is there because TypeScript can't match a generic field to its value.
  function set<Field extends keyof ThreadFormValues>(field: Field, value: ThreadFormValues[Field]) {
    form.setValue(field, value as never, { shouldDirty: true, shouldValidate: true });
  }

  // noValidate turns off the browser's own checks, so its messages don't appear beside those of
  // the form. Withdrawing a picture puts back the default one, which is the form's starting value
  // and not necessarily empty.
  return (
    <Box component="form" id={id} noValidate onSubmit={onSubmit} sx={{ pb: 5 }}>
      <ThreadThumbnailPicker
        userId={userId}
        thumbnail={thumbnail}
        onChange={(picture) => set('thumbnail', picture)}
        onWithdraw={() => set('thumbnail', defaultValues?.thumbnail as ThreadFormValues['thumbnail'])}
      />
      <TextInputField t={t} {...register('name')} error={errors.name} textFieldProps={nameField} />
      <TextInputField t={t} {...register('description')} error={errors.description} textFieldProps={descriptionField} />
      <Typography variant="h5" component="h2" id={`${id}-category`} sx={{ pt: 5 }}>
        {t('selectCategory')}
        <Typography variant="caption" component="span" sx={{ color: 'text.secondary' }}>
          {t('any')}
        </Typography>
      </Typography>
      <Box role="group" aria-labelledby={`${id}-category`}>
        <ThreadCategoryTags category={category} onChange={(value) => set('category', value)} />
      </Box>
      {hasMembersOnlySwitch && (
        <MembersOnlySwitch checked={isPremium} onChange={isStored ? undefined : (checked) => set('isPremium', checked)} />
      )}
    </Box>
  );
}

/** Text fields without a box. A missing value shows in the colour of its placeholder. */
const plain = {
  my: 2,
  '& > .MuiInputBase-root': { p: 0, bgcolor: 'transparent' },
  '& fieldset': { border: 0 },
  '& .Mui-error textarea::placeholder': { color: 'error.main', opacity: 1 },
} as const;
/**
 * Both fields grow with their text between minRows and maxRows, and then scroll.
 */
const lines = { multiline: true, helperText: null } as const;
const nameField = { ...lines, minRows: 1, maxRows: 5, sx: { ...plain, '& textarea': { p: 0, typography: 'h4' } } };
const descriptionField = { ...lines, minRows: 3, maxRows: 10, sx: { ...plain, '& textarea': { p: 0, typography: 'body2' } } };
