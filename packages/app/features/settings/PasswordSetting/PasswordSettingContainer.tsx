/*
 * Joins the password hook to the shared template, which picks the form to show.
 */
import { createContainer } from '~/core/screen/createContainer';
import { PasswordSettingTemplate } from '../shared/PasswordSettingTemplate';
import { usePasswordSetting } from './usePasswordSetting';

export const PasswordSettingContainer = createContainer(usePasswordSetting, PasswordSettingTemplate);
