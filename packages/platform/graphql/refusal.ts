export type Language = 'ja' | 'en';

/** A text in both languages; the answer has the one in the user's language. */
export type LocalizedText = Record<Language, string>;

export interface FieldError {
  /** The invalid input field; "address.city" for a nested one. */
  field: string;
  /** The kind of violation: "taken", "string.max" ... */
  type: string;
  message: LocalizedText;
}

/** Thrown by a resolver that refuses a request; the user reads its text. What the mutation had changed is rolled back. */
export class Refusal extends Error {
  constructor(
    readonly text: LocalizedText,
    /** `message` replaces the text as the error's message, for clients that recognise a refusal by its exact words. */
    readonly options: { errorCode?: string; fieldErrors?: FieldError[]; message?: string; confirmationUrl?: string } = {},
  ) {
    super(options.message ?? text.en);
  }

  /** The `extensions` of the GraphQL error. */
  extensions(language: Language) {
    const { errorCode, fieldErrors, confirmationUrl } = this.options;
    return {
      userMessage: this.text[language],
      ...(errorCode && { errorCode }),
      ...(confirmationUrl && { confirmationUrl }),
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

/** Refuses invalid input; the form shows each error at its field. */
export const invalidInput = (...fieldErrors: [FieldError, ...FieldError[]]) =>
  new Refusal(fieldErrors[0].message, { errorCode: 'BAD_USER_INPUT', fieldErrors });
