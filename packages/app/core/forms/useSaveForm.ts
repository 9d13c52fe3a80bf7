import { type FieldValues, get, type Path } from 'react-hook-form';
import { useMessage } from '../messages/useMessage';
import { captureError } from '../reports/captureError';
import { asUserInput } from './asUserInput';
import { showFormError } from './showFormError';
import { useAsyncAction } from './useAsyncAction';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';
import type { StoredRecord } from './useStoredRecord';

export interface SaveFormOptions<Values extends FieldValues> extends SchemaFormOptions<Values> {
  /** The record to edit, as soon as it is known. Fields that the user hasn't touched follow it. */
  record?: StoredRecord<Values>;
  /**
   * Saves, shows the success, and opens the next page. If it rejects, the error is shown and the user can try again.
   * `latest` is the record as the server has it now: what doesn't differ from it needn't be sent.
   */
  save: (values: Values, latest: Values) => Promise<unknown>;
  /** For a form that stays open after saving and can be saved again. */
  staysOpen?: boolean;
  /** Reports failures to the crash reports under this name. */
  crashTag?: string;
  /** For fields that have other names than the server's input. */
  toFormPath?: Parameters<typeof showFormError>[3];
}

/**
 * A form that saves something new, or a stored record: `<form onSubmit={submit}>`, and a button that shows `saving`.
 *
 * A record may be changed elsewhere while its form is open. The form sends all fields, so those that the user hasn't edited are
 * taken from the latest version. Otherwise saving would undo the other change. A `setValue` needs `asUserInput` to count as an edit.
 */
export function useSaveForm<Values extends FieldValues>(options: SaveFormOptions<Values>) {
  const { record, save, staysOpen = false, crashTag, toFormPath, ...rest } = options;
  const { showError } = useMessage();
  const form = useSchemaForm<Values>({
    ...rest,
    ...(record && { values: record.stored, resetOptions: { keepDirtyValues: true, keepErrors: true } }),
  });
  // Registers each list as one field. Otherwise React Hook Form would merge an edited list with the latest one row by row, and
  // the server may have the same rows in another order. Groups aren't: the fields in them are edited one by one.
  for (const [name, value] of Object.entries(record?.stored ?? {})) if (Array.isArray(value)) form.register(name as Path<Values>);
  const { defaultValues, dirtyFields } = form.formState;

  async function saveEdits(values: Values) {
    if (!record) return save(values, values);
    const sent = form.getValues();
    const latest = (await record.refetch()) ?? (defaultValues as Values);
    const edits = Object.entries(values).filter(([name]) => get(dirtyFields, name));
    const edited = { ...latest, ...Object.fromEntries(edits) };
    try {
      await save(edited, latest);
    } catch (error) {
      // It may have been saved all the same. A field that is then set back is an edit, too.
      void record.refetch().catch(() => undefined);
      throw error;
    }
    // What was typed meanwhile stays, and is the next edit.
    const typed = Object.entries(form.getValues()).filter(([name, value]) => value !== sent[name]);
    form.reset(edited, { keepDirtyValues: false, keepFieldsRef: true });
    for (const [name, value] of typed) form.setValue(name as Path<Values>, value, asUserInput);
  }
  const [start, saving] = useAsyncAction(saveEdits, { once: !staysOpen });

  function showFailure(error: unknown) {
    if (crashTag) captureError(error, crashTag);
    showFormError(error, form, showError, toFormPath);
  }
  return { form, saving, submit: form.handleSubmit((values) => start(values).catch(showFailure)) };
}
