/*
 * Defines the business form's fields, their rules and the translation between the form's flat
 * values and the server's nested input. `toBusinessInput` splits the address into a kanji and a
 * kana object on the way out; `toFormPath` goes the other way, turning a server path back into a
 * flat field name. The field lists drive both the text rules and the rendered text inputs.
 */
import type { Schema } from 'joi';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import type { BusinessInput as Draft } from '~/core/storage/deviceStorage';
import { DateUtil } from '~/data/dates/DateUtil';
import { type BusinessInput, Gender } from '~/data/types/schema.generated';
import { digits } from '../shared/digits';

export type BusinessFormValues = Draft;
export type BusinessField = keyof BusinessFormValues;

export const nameFields = ['lastNameKanji', 'firstNameKanji', 'lastNameKana', 'firstNameKana'] as const;

/**
 * The form renders these in this order, and `businessRules` gives each the same text rule.
 */
export const addressFields = [
  'state',
  'stateKana',
  'city',
  'cityKana',
  'town',
  'townKana',
  'line1',
  'line1Kana',
  'line2',
  'line2Kana',
] as const;

export const businessRules: FormSchema<BusinessFormValues> = (joi) => {
  // Taken when the rules are built. Dates compare as strings, since year, month and day run from
  // largest to smallest with leading zeros: `2026/05/02` > `2026/05/01`, so tomorrow is refused
  // and today passes.
  const today = DateUtil.formatDate(DateUtil.now());
  const label = (name: BusinessField) => translateLabel(`consoleBusinessEdit.${name}`);
  const textRules = <Name extends BusinessField>(names: readonly Name[], maxLength: number) =>
    Object.fromEntries(names.map((name) => [name, joi.string().max(maxLength).custom(notBlank).label(label(name))])) as Record<
      Name,
      Schema
    >;
  return {
    ...textRules(nameFields, 50),
    ...textRules(addressFields, 150),
    gender: joi.string().empty('').valid(Gender.Male, Gender.Female).label(label('gender')),
    birthday: joi
      .string()
      .custom((day: string, { error }) => (day > today ? error('date.max', { limit: today }) : day))
      .label(label('birthday')),
    phone: joi.string().custom(digits(10, 11)).label(label('phone')),
    postalCode: joi.string().custom(digits(7)).label(label('postalCode')),
  };
};

/** The mutation's input for values that have passed the rules. */
export function toBusinessInput(values: BusinessFormValues): BusinessInput {
  // `gender` is cast below without a check and relies on the rules having run first.
  const { lastNameKanji, firstNameKanji, lastNameKana, firstNameKana, phone, postalCode } = values;
  const { state, city, town, line1, line2 } = values;
  const { stateKana, cityKana, townKana, line1Kana, line2Kana } = values;
  return {
    addressKanji: { city, line1, line2, postalCode, state, town },
    addressKana: { city: cityKana, line1: line1Kana, line2: line2Kana, postalCode, state: stateKana, town: townKana },
    // Sent as a date without a time, so that no time zone can change the day.
    birthday: values.birthday.replaceAll('/', '-'),
    lastNameKanji,
    firstNameKanji,
    lastNameKana,
    firstNameKana,
    phone,
    gender: values.gender as Gender,
  };
}

/**
 * Finds the form's field for a field of the server: ["addressKana", "city"] is "cityKana". Both addresses share the postal
 * code.
 */
export function toFormPath(path: (string | number)[]) {
  // Searches instead of assuming a position, so names may precede the address: in
  // `['updateBusinessInputs', 'addressKana', 'city']` the group is at 1 and the result is
  // `['cityKana']`.
  const group = path.findIndex((name) => name === 'addressKana' || name === 'addressKanji');
  if (group < 0) return path;
  const name = String(path[group + 1]);
  return [path[group] === 'addressKana' && name !== 'postalCode' ? `${name}Kana` : name];
}
