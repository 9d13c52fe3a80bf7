import type { FieldValues } from 'react-hook-form';
import { getBrowserName } from '~/core/device/getBrowserName';
import type { MessageApi } from '~/core/messages/MessageContext';
import { OperationError } from '~/data/client/OperationError';
import { applyServerErrors } from './applyServerErrors';

/** Shows a server's error below the field that it names, any other failure in the message bar. */
export function showFormError<Values extends FieldValues>(
  error: unknown,
  form: Parameters<typeof applyServerErrors<Values>>[1],
  showError: MessageApi['showError'],
  toFormPath?: Parameters<typeof applyServerErrors>[3],
) {
  if (error instanceof OperationError) applyServerErrors(error, form, showError, toFormPath);
  // The message about a blocked pop-up names the browser.
  else showError(error, { browserName: getBrowserName() });
}
