import { parsePhoneNumberFromString } from 'libphonenumber-js/min';

/** As it is written in its own country, without hyphens. One that names no country stays as it is. */
export function toNationalNumber(stored: string | null | undefined) {
  const number = parsePhoneNumberFromString(stored ?? '');
  return number?.formatNational().replaceAll('-', '') ?? stored ?? '';
}
