import type { DefaultValues, FieldValues, UseFormReturn } from 'react-hook-form';
import { captureError } from '~/core/device/captureError';
import { tellFailure } from '~/core/forms/tellFailure';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { type SchemaFormOptions, useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';

interface SaveFormOptions<Values extends FieldValues> extends SchemaFormOptions<Values> {
  /** What the server has. Its answer follows the cached one, when the artist may have begun to type: that stays. */
  stored?: Values;
  /** Saves, says so, and leads on. A failure is told, and the artist can try again. */
  save: (values: Values, form: UseFormReturn<Values>) => Promise<unknown>;
  /** The form stays open, and can be saved again. */
  staysOpen?: boolean;
  /** Names its failures in the crash reports, where these are to have them. */
  crashTag?: string;
  /** The fields on the screen, where they aren't all: what the server says of others goes to the message bar. */
  pickDrawn?: (values: Values) => Partial<Values>;
  /** For fields that have other names than the server's input. */
  toFormPath?: Parameters<typeof tellFailure>[3];
}

/** A form of the console: `<ConsoleForm onSubmit={submit}>`, and a button that shows `saving`. */
export function useSaveForm<Values extends FieldValues>(options: SaveFormOptions<Values>) {
  const { stored, save, staysOpen = false, crashTag, pickDrawn, toFormPath, ...rest } = options;
  const { showError } = useMessage();
  const form = useSchemaForm<Values>({
    ...(stored && {
      defaultValues: stored as DefaultValues<Values>,
      values: stored,
      resetOptions: { keepDirtyValues: true },
    }),
    ...rest,
  });
  const [start, saving] = useOneAtATime((values: Values) => save(values, form), { once: !staysOpen });

  function tell(error: unknown) {
    if (crashTag) captureError(error, crashTag);
    const getValues = pickDrawn ? () => pickDrawn(form.getValues()) : form.getValues;
    tellFailure(error, { setError: form.setError, getValues: getValues as typeof form.getValues }, showError, toFormPath);
  }
  return { form, saving, submit: form.handleSubmit((values) => start(values).catch(tell)) };
}
