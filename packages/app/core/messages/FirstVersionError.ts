/** What was sent first exists, and can't be brought to what was typed since. The message about it leads to that page. */
export class FirstVersionError extends Error {
  override name = 'FirstVersionError';
  constructor(readonly page: string) {
    super('It exists already, as it was first sent.');
  }
}
