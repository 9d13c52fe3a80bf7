/** A value or the failure that stands in its place. */
export interface Result<Value, Failure = unknown> {
  isErr: () => boolean;
  /** The value; throws the failure when there is none. */
  unwrap: () => Value;
  err: () => Failure | undefined;
}

export const Ok = <Value>(value: Value): Result<Value, never> => ({
  isErr: () => false,
  unwrap: () => value,
  err: () => undefined,
});

export const Err = <Failure>(failure: Failure): Result<never, Failure> => ({
  isErr: () => true,
  unwrap: () => {
    throw failure;
  },
  err: () => failure,
});

/** Runs an operation that answers by callbacks; the promise never rejects. */
export const toResult = <Value, Failure = unknown>(
  operation: (onSuccess: (value: Value) => void, onFailure: (failure: Failure) => void) => void,
) =>
  new Promise<Result<Value, Failure>>((resolve) => {
    operation(
      (value) => resolve(Ok(value)),
      (failure) => resolve(Err(failure)),
    );
  });
