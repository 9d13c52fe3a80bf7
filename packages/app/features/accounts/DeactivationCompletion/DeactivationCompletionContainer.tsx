/*
 * Shows the deactivation completion template, which gets no props from here.
 */
import { DeactivationCompletionTemplate } from './DeactivationCompletionTemplate';

export const DeactivationCompletionContainer = () => <DeactivationCompletionTemplate />;
