interface CrashReport {
  exception?: { values?: { type?: string; value?: string }[] };
}

/** Firebase errors that only say what the user did or where the phone was. */
const expectedErrors = ['Firebase: Error (auth/popup-blocked).', 'Firebase: Error (auth/network-request-failed).'];

/** Filters crash reports. Chunks that are missing after a new release aren't reported: the page reloads by itself. */
export function isWorthReporting({ exception }: CrashReport) {
  return !exception?.values?.some(
    ({ type, value = '' }) =>
      value === "Unexpected token '<'" ||
      type === 'ChunkLoadError' ||
      (type === 'FirebaseError' && expectedErrors.includes(value)),
  );
}
