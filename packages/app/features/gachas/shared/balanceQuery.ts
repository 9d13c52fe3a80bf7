import { gachaTicketId } from './gachaTicketId';
import { PurseDocument } from './Purse.generated';

/** The fan's points and gacha tickets, for mutations that change them: `send({ variables, affectedQuery: balanceQuery })`. */
export const balanceQuery = { query: PurseDocument, variables: { gachaTicketId } };
