import type { Root } from 'joi';
import { notBlank } from '~/core/forms/notBlank';

/** Validation rules for an artist's names and invitation code, on both screens that ask for them; each adds its own label. */
export const artistRules = (joi: Root) => ({
  displayName: joi.string().max(50).custom(notBlank),
  accountId: joi.string().pattern(/^\w+$/).max(20),
  invitationCode: joi.string().normalize('NFKC').replace(/\s/g, '').length(8).allow('').optional(),
});
