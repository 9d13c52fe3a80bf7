export type Language = 'ja' | 'en';

/** A text for people, in both languages; the answer carries the one of the request. */
export type LocalizedText = Record<Language, string>;

export interface FieldError {
  /** The input field at fault; "address.city" for one that lies inside another. */
  field: string;
  /** The kind of violation: "taken", "string.max" ... */
  type: string;
  message: LocalizedText;
}

/** Thrown by a resolver that says no. Whatever the mutation had changed by then is undone. */
export class Refusal extends Error {
  constructor(
    readonly text: LocalizedText,
    /** `message` is for clients that know a refusal by its exact words. */
    readonly more: { errorCode?: string; fieldErrors?: FieldError[]; message?: string } = {},
  ) {
    super(more.message ?? text.en);
  }

  /** What the client reads of it. */
  extensions(language: Language) {
    const { errorCode, fieldErrors } = this.more;
    return {
      userMessage: this.text[language],
      ...(errorCode && { errorCode }),
      ...(fieldErrors && {
        exception: {
          details: fieldErrors.map(({ field, type, message }) => ({ path: field.split('.'), type, message: message[language] })),
        },
      }),
    };
  }
}

export const unauthenticated = () =>
  new Refusal({ ja: 'ログインしてください。', en: 'Please log in.' }, { errorCode: 'UNAUTHENTICATED' });

export const notAllowed = () =>
  new Refusal({ ja: 'この操作を行う権限がありません。', en: 'You are not allowed to do this.' }, { errorCode: 'FORBIDDEN' });

export const notFound = () =>
  new Refusal({ ja: '対象が見つかりませんでした。', en: 'This could not be found.' }, { errorCode: 'NOT_FOUND' });

/** Refuses an input; each fault is shown at its field. */
export const invalidInput = (...fieldErrors: [FieldError, ...FieldError[]]) =>
  new Refusal(fieldErrors[0].message, { errorCode: 'BAD_USER_INPUT', fieldErrors });
