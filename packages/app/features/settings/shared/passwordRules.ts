import type { Root } from 'joi';
import { newPassword, ownPassword } from '~/core/forms/passwords';
import { translateLabel, translateMessage } from '~/core/forms/translateLabel';

export const firstPasswordRules = (joi: Root) => ({
  password: ownPassword(joi).label(translateLabel('passwordSettings.password')),
});

export const passwordChangeRules = (joi: Root) => ({
  // No maximum length: a password that is too long for the login can only be replaced here.
  password: joi.string().min(6).label(translateLabel('passwordSettings.password')),
  newPassword: newPassword(joi).label(translateLabel('passwordSettings.newPassword')),
  confirmNewPassword: joi
    .string()
    .valid(joi.ref('newPassword'))
    .label(translateLabel('passwordSettings.confirmNewPassword'))
    .messages({ 'any.only': translateMessage('passwordSettings.confirmNewPassword.valid') }),
});
