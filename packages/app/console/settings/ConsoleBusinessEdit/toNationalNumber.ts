import { parsePhoneNumberFromString } from 'libphonenumber-js/min';

/**
 * A stored phone number as people write it within its country, without hyphens. A number without a country code stays as it is.
 */
export function toNationalNumber(stored: string | null | undefined) {
  const number = parsePhoneNumberFromString(stored ?? '');
  return number?.formatNational().replaceAll('-', '') ?? stored ?? '';
}
