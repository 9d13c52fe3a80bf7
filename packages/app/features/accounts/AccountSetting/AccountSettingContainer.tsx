/*
 * Shows the account settings template, which gets no props from here.
 */
import { AccountSettingTemplate } from './AccountSettingTemplate';

export const AccountSettingContainer = () => <AccountSettingTemplate />;
