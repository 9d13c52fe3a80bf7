import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { getBrowserName } from '~/core/device/getBrowserName';
import { applyServerErrors } from './applyServerErrors';
import type { MessageChannel } from '~/core/messages/useMessage';
import { OperationError } from '~/data/client/OperationError';

/** Under its field when the server names one, else in the message bar, whoever it came from. */
export function tellFailure<Values extends FieldValues>(
  error: unknown,
  form: Pick<UseFormReturn<Values>, 'setError' | 'getValues'>,
  showError: MessageChannel['showError'],
  toFormPath?: Parameters<typeof applyServerErrors>[3],
) {
  if (error instanceof OperationError) applyServerErrors(error, form, showError, toFormPath);
  // A blocked window is named by its browser.
  else showError(error, { browserName: getBrowserName() });
}
