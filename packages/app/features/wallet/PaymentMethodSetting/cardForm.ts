/** The user's input; masked fields hold a blank for each character that is still missing. */
export interface CardFormValues {
  cardNumber: string;
  cardHolder: string;
  securityCode: string;
  expirationDate: string;
}

export interface CardTokenInput {
  number: string;
  name: string;
  cvc: string;
  expMonth: string;
  expYear: string;
}

/** "04/27" or "0427". */
export const expiryPattern = /^(0[1-9]|1[0-2])\/?([0-9]{2})$/;

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** The card in the card service's format. */
export function toCardTokenInput({ cardNumber, cardHolder, securityCode, expirationDate }: CardFormValues): CardTokenInput {
  const [, expMonth = '', expYear = ''] = expiryPattern.exec(expirationDate) ?? [];
  return { number: withoutBlanks(cardNumber), name: cardHolder, cvc: withoutBlanks(securityCode), expMonth, expYear };
}
