import type { DefaultValues, FieldValues, UseFormReturn } from 'react-hook-form';
import { captureError } from '~/core/device/captureError';
import { tellFailure } from '~/core/forms/tellFailure';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { type SchemaFormOptions, useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';

interface SaveFormOptions<Values extends FieldValues> extends SchemaFormOptions<Values> {
  /** The stored record. It may arrive twice, from the cache and from the server: what the artist has typed meanwhile stays. */
  stored?: Values;
  /** Saves, shows the success, and leads to the next page. If it rejects, the failure is shown and the artist can try again. */
  save: (values: Values, form: UseFormReturn<Values>) => Promise<unknown>;
  /** For a form that stays open after saving and can be saved again. */
  staysOpen?: boolean;
  /** Reports failures to the crash reports under this name. */
  crashTag?: string;
  /** For a form that shows some of its fields only: the server's errors about the others go to the message bar. */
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
