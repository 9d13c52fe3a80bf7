/*
 * Defines the values and limits of the profile form, and turns a stored profile into such values.
 */
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import type { UserConnectionFragment } from '../shared/UserConnection.generated';

export interface MyProfileEditValues {
  /** Path of a newly uploaded avatar; null while there is none. */
  avatarPath: string | null;
  displayName: string;
  accountId: string;
  introduction: string;
}

/** Fills the form with the stored profile. */
export const toMyProfile = (user?: UserConnectionFragment): MyProfileEditValues => ({
  avatarPath: null,
  displayName: user?.displayName ?? '',
  accountId: user?.accountId ?? '',
  introduction: user?.introduction ?? '',
});

/**
 * The avatar may stay null, as it does unless a new one is uploaded. An account id takes up to 20
 * unaccented letters, digits and underscores: fan_01 passes, fan-01 doesn't.
 */
export const myProfileEditSchema: FormSchema<MyProfileEditValues> = (joi) => ({
  avatarPath: joi.string().allow('', null).optional().label(translateLabel('myProfileEdit.avatarPath')),
  displayName: joi.string().max(15).custom(notBlank).label(translateLabel('myProfileEdit.displayName')),
  accountId: joi
    .string()
    .pattern(/^[a-zA-Z0-9_]*$/)
    .max(20)
    .label(translateLabel('myProfileEdit.accountId')),
  introduction: joi.string().max(150).label(translateLabel('myProfileEdit.introduction')),
});
