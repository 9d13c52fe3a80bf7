import type { FieldValues, UseFormSetError } from 'react-hook-form';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { OperationError } from '~/data/client/OperationError';

/** Under its field when the server names one, else in the message bar, whoever it came from. */
export function tellFailure<Values extends FieldValues>(
  error: unknown,
  setError: UseFormSetError<Values>,
  showError: (error: unknown) => void,
) {
  if (error instanceof OperationError) applyServerErrors(error, setError, showError);
  else showError(error);
}
