/*
 * Defines the values of the address form, the rules they must meet and how a loaded user becomes
 * such values. `toDeliveryAddress` flattens the nested address and turns whatever is missing into
 * an empty string.
 */
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import type { UserDeliveryInfoFragment } from './DeliveryInfoSetting.generated';

/** All are strings: a number would lose the zero that a phone number begins with. */
export interface DeliveryAddressFormValues {
  phoneNumber: string;
  fullName: string;
  postalCode: string;
  prefecture: string;
  city: string;
  line1: string;
  /**
   * The one field that may be left empty.
   */
  line2: string;
}

/**
 * Joi's `string()` refuses '' by itself but accepts blanks, hence `notBlank`; `line2` needs
 * `allow('')` to be left empty.
 */
export const deliveryAddressSchema: FormSchema<DeliveryAddressFormValues> = (joi) => {
  // The limit is inclusive: a phone number of 15 characters passes, one of 16 doesn't.
  const text = (name: keyof DeliveryAddressFormValues, limit: number) =>
    joi
      .string()
      .max(limit)
      .label(translateLabel(`deliveryInfoSetting.${name}`));
  return {
    phoneNumber: text('phoneNumber', 15).custom(notBlank),
    fullName: text('fullName', 50).custom(notBlank),
    postalCode: text('postalCode', 10).custom(notBlank),
    prefecture: text('prefecture', 150).custom(notBlank),
    city: text('city', 150).custom(notBlank),
    line1: text('line1', 150).custom(notBlank),
    line2: text('line2', 150).allow('').optional(),
  };
};

/** The form's values: the registered address, or empty fields. */
export const toDeliveryAddress = (user?: UserDeliveryInfoFragment): DeliveryAddressFormValues => ({
  phoneNumber: user?.phoneNumber ?? '',
  fullName: user?.fullName ?? '',
  postalCode: user?.address?.postalCode ?? '',
  prefecture: user?.address?.prefecture ?? '',
  city: user?.address?.city ?? '',
  line1: user?.address?.line1 ?? '',
  line2: user?.address?.line2 ?? '',
});
