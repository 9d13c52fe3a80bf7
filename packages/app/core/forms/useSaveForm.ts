import { useEffect, useEffectEvent, useRef } from 'react';
import type { DefaultValues, FieldValues, UseFormReturn } from 'react-hook-form';
import { useMessage } from '../messages/useMessage';
import { captureError } from '../reports/captureError';
import { editedFields, type FieldGroups, joinEdits } from './edits';
import { tellFailure } from './tellFailure';
import { useOneAtATime } from './useOneAtATime';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';
import type { StoredRecord } from './useStoredRecord';

export interface SaveFormOptions<Values extends FieldValues> extends SchemaFormOptions<Values> {
  /** The record to edit, as soon as it is known. Fields that the user hasn't touched follow it. */
  record?: StoredRecord<Values>;
  /** For a record: fields that are only kept or renewed together, such as a switch and its number. */
  together?: FieldGroups;
  /**
   * Saves, shows the success, and leads to the next page. If it rejects, the failure is shown and the user can try again.
   * `latest` is the record as the server has it now: what doesn't differ from it needn't be sent.
   */
  save: (values: Values, latest: Values) => Promise<unknown>;
  /** For a form that stays open after saving and can be saved again. */
  staysOpen?: boolean;
  /** Reports failures to the crash reports under this name. */
  crashTag?: string;
  /** For fields that have other names than the server's input. */
  toFormPath?: Parameters<typeof tellFailure>[3];
}

/** A form that saves something new, or a stored record: `<form onSubmit={submit}>`, and a button that shows `saving`. */
export function useSaveForm<Values extends FieldValues>(options: SaveFormOptions<Values>) {
  const { record, together, save, staysOpen = false, crashTag, toFormPath, ...rest } = options;
  const { showError } = useMessage();
  const form = useSchemaForm<Values>({
    ...rest,
    ...(record && { defaultValues: record.stored as DefaultValues<Values> }),
  });
  const saveEdits = useEdits(form, { record, together, save });
  const [start, saving] = useOneAtATime(saveEdits, { once: !staysOpen });

  function tell(error: unknown) {
    if (crashTag) captureError(error, crashTag);
    tellFailure(error, form, showError, toFormPath);
  }
  return { form, saving, submit: form.handleSubmit((values) => start(values).catch(tell)) };
}

/**
 * A record may be changed elsewhere while its form is open. The form sends all fields, so those that the user hasn't touched are
 * taken from the latest version. Otherwise saving would undo the other change.
 */
function useEdits<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  { record, together, save }: Pick<SaveFormOptions<Values>, 'record' | 'together' | 'save'>,
) {
  /** The version that the form was last filled with. */
  const known = useRef(form.formState.defaultValues as Values);
  /** Fields that a failed try has sent count as edited: the server may have stored them, so setting one back is a change, too. */
  const sent = useRef<ReadonlySet<string>>(new Set());

  function readEdits(now: Values) {
    const before = known.current;
    return { before, now, edited: new Set([...sent.current, ...editedFields(before, now, together)]), sent: sent.current };
  }

  function fill(version: Values) {
    form.setValues(joinEdits(version, readEdits(form.getValues())));
    form.resetDefaultValues(version);
    known.current = version;
  }
  const follow = useEffectEvent((version: Values) => version !== known.current && fill(version));
  const stored = record?.stored;
  useEffect(() => void (stored && follow(stored)), [stored]);

  return async (now: Values) => {
    if (!record) return save(now, now);
    // Read before the answer fills the form.
    const edits = readEdits(now);
    const latest = (await record.askAgain()) ?? edits.before;
    fill(latest);
    const values = joinEdits(latest, edits);
    sent.current = edits.edited;
    await save(values, latest);
    sent.current = new Set();
    known.current = values;
  };
}
