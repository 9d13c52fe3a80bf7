import { gachaTicketId } from './gachaTicketId';
import { PurseDocument } from './Purse.generated';

/** The fan's points and gacha tickets, for mutations that change them: `send({ variables, holdings: purseQuery })`. */
export const purseQuery = { query: PurseDocument, variables: { gachaTicketId } };
