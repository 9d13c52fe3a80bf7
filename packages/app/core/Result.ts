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
