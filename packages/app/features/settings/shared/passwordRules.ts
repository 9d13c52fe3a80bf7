import type { Root } from 'joi';
import { translateLabel, translateMessage } from '~/core/forms/translateLabel';

/** The login form takes no more: a longer password would lock its owner out. */
const longest = 30;

export const firstPasswordRules = (joi: Root) => ({
  password: joi.string().min(6).max(longest).label(translateLabel('passwordSettings.password')),
});

export const passwordChangeRules = (joi: Root) => ({
  password: joi.string().min(6).label(translateLabel('passwordSettings.password')),
  newPassword: joi.string().min(8).max(longest).label(translateLabel('passwordSettings.newPassword')),
  confirmNewPassword: joi
    .string()
    .valid(joi.ref('newPassword'))
    .label(translateLabel('passwordSettings.confirmNewPassword'))
    .messages({ 'any.only': translateMessage('passwordSettings.confirmNewPassword.valid') }),
});
