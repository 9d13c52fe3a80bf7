export type Language = 'ja' | 'en';

/** A text for people, in both languages; the answer carries the one of the request. */
export type Told = Record<Language, string>;

export interface FieldFault {
  /** The input field at fault; "address.city" for one that lies inside another. */
  field: string;
  /** The kind of violation: "taken", "string.max" ... */
  type: string;
  message: Told;
}

/** Thrown by a resolver that says no. Whatever the mutation had changed by then is undone. */
export class Refusal extends Error {
  constructor(
    readonly told: Told,
    /** `message` is for clients that know a refusal by its exact words. */
    readonly more: { errorCode?: string; faults?: FieldFault[]; message?: string } = {},
  ) {
    super(more.message ?? told.en);
  }

  /** What the client reads of it. */
  extensions(language: Language) {
    const { errorCode, faults } = this.more;
    return {
      userMessage: this.told[language],
      ...(errorCode && { errorCode }),
      ...(faults && {
        exception: {
          details: faults.map(({ field, type, message }) => ({ path: field.split('.'), type, message: message[language] })),
        },
      }),
    };
  }
}

export const signInFirst = () =>
  new Refusal({ ja: 'ログインしてください。', en: 'Please log in.' }, { errorCode: 'UNAUTHENTICATED' });

export const notAllowed = () =>
  new Refusal({ ja: 'この操作を行う権限がありません。', en: 'You are not allowed to do this.' }, { errorCode: 'FORBIDDEN' });

export const notFound = () =>
  new Refusal({ ja: '対象が見つかりませんでした。', en: 'This could not be found.' }, { errorCode: 'NOT_FOUND' });

/** Refuses an input; each fault is shown at its field. */
export const invalidInput = (...faults: [FieldFault, ...FieldFault[]]) =>
  new Refusal(faults[0].message, { errorCode: 'BAD_USER_INPUT', faults });
