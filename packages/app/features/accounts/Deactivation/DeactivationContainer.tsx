/*
 * Shows the deactivation template, which gets no props from here.
 */
import { DeactivationTemplate } from './DeactivationTemplate';

export const DeactivationContainer = () => <DeactivationTemplate />;
