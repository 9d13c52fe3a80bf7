import type { Root } from 'joi';
import { notBlank } from '~/core/forms/notBlank';

/** What an artist's names and code look like on both screens that ask for them; each adds its own label. */
export const artistRules = (joi: Root) => ({
  displayName: joi.string().max(50).custom(notBlank),
  accountId: joi.string().pattern(/^\w+$/).max(20),
  invitationCode: joi.string().normalize('NFKC').replace(/\s/g, '').length(8).allow('').optional(),
});
